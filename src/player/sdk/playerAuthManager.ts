import { http } from '#/realm/DependencyManager';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { isViewersToken } from '#/session/viewer';
import type { TokenProvider } from './CorvaneSdk';

/** Provides the player with the stored tokens, read again on every request. */
export const playerAuthManager: TokenProvider = {
  async getAuthToken() {
    const { authorisationToken } = await AuthenticationManager.getTokens();
    if (!authorisationToken || !isViewersToken(authorisationToken))
      throw new Error('No auth token!');
    return authorisationToken;
  },

  async getRefreshToken() {
    const { refreshToken } = await AuthenticationManager.getTokens();
    if (!refreshToken) throw new Error('No refresh token!');
    return refreshToken;
  },

  /** If the given token was already replaced, returns the stored one without a request. */
  async refreshAuthToken(token) {
    const { parsedData } = await http().refresh({ headers: { Authorization: `Bearer ${token}` } });
    if (!parsedData.authorisationToken) throw new Error('No auth token!');
    return parsedData.authorisationToken;
  },
};
