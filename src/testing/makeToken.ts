import { base64 } from '#/platform/crypto/base64';
import type { TokenClaims } from '#/session/types';

/** A token of the form that the web service issues, for tests. */
export function makeToken(claims: TokenClaims): string {
  const payload = base64(JSON.stringify(claims)).replace(/\+/g, '-').replace(/\//g, '_');
  return `header.${payload.replace(/=+$/, '')}.signature`;
}
