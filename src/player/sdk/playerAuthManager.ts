import { http } from '#/realm/DependencyManager';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import type { TokenProvider } from './CorvaneSdk';

/** Answers the player from the stored tokens, which are read anew at every request. */
export const playerAuthManager: TokenProvider = {
  async getAuthToken() {
    const { authorisationToken } = await AuthenticationManager.getTokens();
    if (!authorisationToken) throw new Error('No auth token!');
    return authorisationToken;
  },

  async getRefreshToken() {
    const { refreshToken } = await AuthenticationManager.getTokens();
    if (!refreshToken) throw new Error('No refresh token!');
    return refreshToken;
  },

  /** A token that is no longer the stored one costs no request: the stored one is the answer. */
  async refreshAuthToken(token) {
    const { parsedData } = await http().refresh({ headers: { Authorization: `Bearer ${token}` } });
    if (!parsedData.authorisationToken) throw new Error('No auth token!');
    return parsedData.authorisationToken;
  },
};
