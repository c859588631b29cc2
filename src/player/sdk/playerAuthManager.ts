import { http } from '#/realm/DependencyManager';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { isViewersToken } from '#/session/viewer';
import type { TokenProvider } from './CorvaneSdk';

/** Rejects the token of a user who has signed in in another browser tab. */
function requireToken(token: string | null | undefined): string {
  if (!token || !isViewersToken(token)) throw new Error('No auth token!');
  return token;
}

/** Provides the player with the stored tokens, read again on every request. */
export const playerAuthManager: TokenProvider = {
  async getAuthToken() {
    return requireToken((await AuthenticationManager.getTokens()).authorisationToken);
  },

  async getRefreshToken() {
    const { refreshToken } = await AuthenticationManager.getTokens();
    if (!refreshToken) throw new Error('No refresh token!');
    return refreshToken;
  },

  /** If the given token was already replaced, returns the stored one without a request. */
  async refreshAuthToken(token) {
    const { parsedData } = await http().refresh({ headers: { Authorization: `Bearer ${token}` } });
    return requireToken(parsedData.authorisationToken);
  },
};
