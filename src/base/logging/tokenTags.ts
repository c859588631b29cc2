import { decode } from '#/session/decode';
import type { TokenClaims } from '#/session/types';

export interface TaggedTokens {
  authorisationToken?: string | null;
  refreshToken?: string | null;
  decodedAuthToken?: TokenClaims;
  decodedRefreshToken?: TokenClaims;
}

export type Tags = Record<string, string | number | boolean | undefined>;

function describeToken(kind: 'auth' | 'refresh', claims: TokenClaims | undefined): Tags {
  const secondsLeft = claims?.exp && Math.floor(claims.exp - Date.now() / 1000);
  return {
    [`norv.token.${kind}.sub`]: claims?.sub,
    [`norv.token.${kind}.gue`]: claims?.gue,
    [`norv.token.${kind}.apr`]: claims?.apr,
    [`norv.token.${kind}.expiresInSec`]: secondsLeft,
    [`norv.token.${kind}.expired`]: secondsLeft === undefined ? undefined : secondsLeft <= 0,
  };
}

/** Session tags for reports. They never include the tokens themselves. */
export function getTokenTags(tokens: TaggedTokens): Tags {
  const { decodedAuthToken, decodedRefreshToken } = tokens;
  return {
    ...describeToken('auth', decodedAuthToken ?? decode(tokens.authorisationToken)),
    ...describeToken('refresh', decodedRefreshToken ?? decode(tokens.refreshToken)),
  };
}
