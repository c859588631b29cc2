import { store } from '#/base/store';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { readHeader } from '../headers';
import type { RequestOptions, ResponseHandler } from '../types';
import { HTTPHeaders } from '../vocabulary';

async function replaceToken(authorisationToken: string, sent: RequestOptions): Promise<void> {
  const stored = await AuthenticationManager.getTokens();
  // An answer to the session before must not bring that session back.
  const sentToken = readHeader(sent.headers, HTTPHeaders.AUTHORIZATION);
  const isOfThisSession =
    !sentToken || (stored.authorisationToken && sentToken.includes(stored.authorisationToken));
  if (!isOfThisSession) return;

  // Only the device knows the refresh token of a pair that was renewed since the sign-in.
  const refreshToken =
    stored.refreshToken || store.getState().authentication.session.tokens.refreshToken;
  await AuthenticationManager.updateTokens({ authorisationToken, refreshToken });
}

/** Takes over a new authorisation token before the answer goes on. */
export const replacementAuthorisationMiddleWare =
  (next: ResponseHandler): ResponseHandler =>
  async (result, sent) => {
    const token = result.response.headers.get(HTTPHeaders.REPLACEMENT_AUTHORISATION);
    if (token) await replaceToken(token, sent);
    return next(result, sent);
  };
