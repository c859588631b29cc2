import { store } from '#/base/store';
import { getSessionUser } from './authentication/selectors';
import { decode } from './decode';
import type { TokenClaims } from './types';

type Identity = Pick<TokenClaims, 'gue' | 'pro' | 'sub'>;

/** Identifies a member; undefined for guests, who are all the same, and for signed-out users. */
export const getAccountId = ({ gue, sub }: Identity = {}) => (gue ? undefined : sub);

/** Identifies a member and their profile; undefined for guests and signed-out users. */
export function toViewer(user: Identity = {}): string | undefined {
  const account = getAccountId(user);
  return account && `${account}/${user.pro?.id}`;
}

export const getViewer = () => toViewer(getSessionUser(store.getState()));

/**
 * Returns false if the stored token isn't for the user that this browser tab shows: another tab may
 * have changed the user or profile.
 */
export function isViewersToken(token: string | null | undefined): boolean {
  if (!getSessionUser(store.getState())) return true;
  try {
    return toViewer(decode(token)) === getViewer();
  } catch {
    // An unreadable token is nobody's, and the API rejects it.
    return true;
  }
}
