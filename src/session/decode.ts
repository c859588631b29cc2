import type { SessionUser, TokenClaims } from './types';

/**
 * A token's claims; undefined for an empty token. Verifying the signature is left to the backend.
 */
export function decode(token: string | null | undefined): TokenClaims | undefined {
  return token ? readClaims(token) : undefined;
}

/** The user described by an authorisation token; throws for a malformed token. */
export function decodeUser(token: string): SessionUser {
  const claims = readClaims(token);
  return { ...claims, rpd: readPartitionChoices(claims.rpd) };
}

function readClaims(token: string): TokenClaims {
  const [, payload] = token.split('.');
  const claims = payload ? tryParsePayload(payload) : undefined;
  if (typeof claims !== 'object' || claims === null || Array.isArray(claims)) {
    throw new Error('invalidToken');
  }
  return claims;
}

/**
 * Swallows parser errors: they quote their input, and no part of a token may leak into an error.
 */
function tryParsePayload(payload: string): unknown {
  try {
    const binary = atob(payload.replace(/-/g, '+').replace(/_/g, '/'));
    const bytes = Uint8Array.from(binary, character => character.charCodeAt(0));
    return JSON.parse(new TextDecoder().decode(bytes));
  } catch {
    return undefined;
  }
}

/** "clb:red,blue" is the key clb with two values; an entry without a colon has none. */
function readPartitionChoices(entries: unknown): Record<string, string[]> {
  if (!Array.isArray(entries)) return {};
  return Object.fromEntries(
    entries.map(String).map(entry => {
      const colon = entry.indexOf(':');
      if (colon < 0) return [entry, []];
      return [entry.slice(0, colon), entry.slice(colon + 1).split(',')];
    }),
  );
}
