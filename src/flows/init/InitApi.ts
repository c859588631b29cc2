/*
 * Sends the start-up request and hands back an answer that the init thunk can distribute. Both
 * stored tokens travel in one hand-built header, so the client's own authentication is switched
 * off.
 */
import { replaceApiVersion } from '#/content/endpoints';
import { isRecord } from '#/lib/isRecord';
import { http } from '#/realm/DependencyManager';
import { decode } from '#/session/decode';
import { sanitizeSession } from '#/session/sanitizeSession';
import type { InitRequest, InitResponse } from './types';

/**
 * Decodes only to see whether it throws; one unreadable token makes the result false.
 */
function areReadable(...tokens: (string | undefined)[]): boolean {
  try {
    tokens.forEach(decode);
    return true;
  } catch {
    return false;
  }
}

/** Drops damaged fields, so that they don't cost the rest of the start-up data. */
function sanitize(response: InitResponse): InitResponse {
  const { authentication, ...data } = sanitizeSession(response);
  const { authorisationToken, refreshToken } = authentication ?? {};
  // The tokens stand or fall together: if one is damaged, both are left out and the other fields
  // are kept.
  return areReadable(authorisationToken, refreshToken) ? { ...data, authentication } : data;
}

export const InitApi = {
  /** Resolves to undefined if the response isn't an object. */
  async init({ tokens, queryParams }: InitRequest): Promise<InitResponse | undefined> {
    const client = http();
    // Only this request moves to v1: a base of ".../api/v2" gives ".../api/v1/init?...".
    const url = `${replaceApiVersion(client.baseUrl, 'v1')}/init?${queryParams}`;
    const { parsedData } = await client.get<InitResponse | undefined>(url, {
      headers: { Authorization: `Mixed ${tokens.authorisationToken} ${tokens.refreshToken}` },
      useAuth: false,
      cache: 'no-store',
    });
    return isRecord(parsedData) ? sanitize(parsedData) : undefined;
  },
};
