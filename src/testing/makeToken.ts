import { base64 } from '#/platform/crypto/base64';
import type { TokenClaims } from '#/session/types';

/** Builds a test token in the API's format. */
export function makeToken(claims: TokenClaims): string {
  const payload = base64(JSON.stringify(claims)).replace(/\+/g, '-').replace(/\//g, '_');
  return `header.${payload.replace(/=+$/, '')}.signature`;
}
