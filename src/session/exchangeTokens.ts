import { UserChangedError } from '#/base/logging/errors';
import { LoggerService } from '#/base/logging/LoggerService';
import type { InitResponse } from '#/flows/init/types';
import { protectedStore } from '#/platform/protectedStore';
import { GuestAccessType } from '#/realm/vocabulary';
import { AuthenticationManager } from './AuthenticationManager';
import { decodeUser } from './decode';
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
  // The start-up data is still good if the device is full.
  await AuthenticationManager.storeTokens(pair).catch(payload =>
    LoggerService.logError({ message: 'Session:storeIssuedTokens', payload }),
  );
}

/**
 * Sends the stored tokens with the start-up request, and stores the pair that comes back. The API
 * may spend the refresh token, which works only once, so browser tabs take turns.
 */
export function exchangeTokens(
  send: (tokens: StoredTokens) => Promise<InitResponse | undefined>,
): Promise<InitResponse | undefined> {
  return protectedStore.runExclusively(async () => {
    const tokens = await AuthenticationManager.getTokens();
    if (!isViewersToken(tokens.authorisationToken)) throw new UserChangedError();
    const response = await send(tokens);
    if (response) await storeIssuedTokens(response, tokens);
    return response;
  });
}
