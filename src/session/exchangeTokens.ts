import { UserChangedError } from '#/base/logging/errors';
import { LoggerService } from '#/base/logging/LoggerService';
import type { InitResponse } from '#/flows/init/types';
import { protectedStore } from '#/platform/protectedStore';
import { GuestAccessType } from '#/realm/vocabulary';
import { AuthenticationManager } from './AuthenticationManager';
import { decode, decodeUser } from './decode';
import type { StoredTokens } from './types';
import { isViewersToken } from './viewer';

/** A realm without guests still issues guest tokens; they only identify the device. */
export function isRefusedGuest({ authentication, settings }: InitResponse): boolean {
  const token = authentication?.authorisationToken;
  return (
    settings?.fullGuestAccess === GuestAccessType.DISALLOWED &&
    Boolean(token && decodeUser(token).gue)
  );
}

/** What has replaced the sent tokens meanwhile takes precedence. */
async function storeIssuedTokens(response: InitResponse, sent: StoredTokens): Promise<void> {
  const { authorisationToken, refreshToken } = response.authentication ?? {};
  if (!authorisationToken || isRefusedGuest(response)) return;
  const current = await AuthenticationManager.getTokens();
  // A sign-in or sign-out. Token refreshes wait for their turn.
  if (current.refreshToken !== sent.refreshToken) return;
  // A profile switch replaces only the authorisation token.
  const isUnchanged = current.authorisationToken === sent.authorisationToken;
  const pair = {
    authorisationToken: isUnchanged ? authorisationToken : current.authorisationToken,
    refreshToken: refreshToken ?? current.refreshToken,
  };
  // The rest of the response is still good if its token is malformed.
  await AuthenticationManager.storeTokens(pair).catch(payload =>
    LoggerService.logError({ message: 'Session:storeIssuedTokens', payload }),
  );
}

/** Allows for a slow request and an inaccurate clock. */
const EXPIRY_MARGIN = 60_000;

/** An expired token makes the API spend the refresh token, which works only once. */
function isExpired({ decodedAuthToken }: StoredTokens): boolean {
  return (decodedAuthToken?.exp ?? 0) * 1000 < Date.now() + EXPIRY_MARGIN;
}

function isForSameUser(response: InitResponse | undefined, sent: StoredTokens): boolean {
  const token = response?.authentication?.authorisationToken;
  return !token || decode(token)?.sub === sent.decodedAuthToken?.sub;
}

/**
 * Sends the stored tokens with the start-up request, and stores the pair that comes back. Browser
 * tabs take turns only while the API may spend the refresh token.
 */
export async function exchangeTokens(
  send: (tokens: StoredTokens) => Promise<InitResponse | undefined>,
): Promise<InitResponse | undefined> {
  const exchange = async (state: 'expired' | 'valid' | 'revoked') => {
    const tokens = await AuthenticationManager.getTokens();
    if (!isViewersToken(tokens.authorisationToken)) throw new UserChangedError();
    // Another tab has renewed them meanwhile.
    if (state === 'expired' && !isExpired(tokens)) return undefined;
    const response = await send(tokens);
    // They were revoked, and another tab was first to spend the refresh token.
    if (state === 'valid' && !isForSameUser(response, tokens)) return undefined;
    if (response) await storeIssuedTokens(response, tokens);
    return { response };
  };
  const { runExclusively, runShared } = protectedStore;
  const hasExpired = isExpired(await AuthenticationManager.getTokens());
  const outcome =
    (hasExpired && (await runExclusively(() => exchange('expired')))) ||
    (await runShared(() => exchange('valid'))) ||
    (await runExclusively(() => exchange('revoked')));
  return outcome?.response;
}
