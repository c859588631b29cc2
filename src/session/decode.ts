import type { SessionUser, TokenClaims } from './types';

/** The claims of a token; nothing for an empty one. The signature is the web service's business. */
export function decode(token: string | null | undefined): TokenClaims | undefined {
  return token ? readClaims(token) : undefined;
}

/** The user that an authorisation token describes; fails for anything but a readable token. */
export function decodeUser(token: string): SessionUser {
  const claims = readClaims(token);
  return { ...claims, rpd: readPartitionChoices(claims.rpd) };
}

function readClaims(token: string): TokenClaims {
  const [, payload] = token.split('.');
  const claims = payload ? parseQuietly(payload) : undefined;
  if (typeof claims !== 'object' || claims === null || Array.isArray(claims)) {
    throw new Error('invalidToken');
  }
  return claims;
}

/** A parser's own message quotes its input; no piece of a token may travel in an error. */
function parseQuietly(payload: string): unknown {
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
