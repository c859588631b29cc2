import { store } from '#/base/store';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { readHeader } from '../headers';
import type { RequestOptions, ResponseHandler } from '../types';
import { HTTPHeaders } from '../vocabulary';

async function replaceToken(authorisationToken: string, sent: RequestOptions): Promise<void> {
  const stored = await AuthenticationManager.getTokens();
  // A response from the previous session must not restore that session.
  const sentToken = readHeader(sent.headers, HTTPHeaders.AUTHORIZATION);
  const isOfThisSession =
    !sentToken || (stored.authorisationToken && sentToken.includes(stored.authorisationToken));
  if (!isOfThisSession) return;

  // If the tokens were refreshed since sign-in, only device storage has the current refresh token.
  const refreshToken =
    stored.refreshToken || store.getState().authentication.session.tokens.refreshToken;
  await AuthenticationManager.updateTokens({ authorisationToken, refreshToken });
}

/** Stores a replacement authorisation token before passing the response on. */
export const replacementAuthorisationMiddleWare =
  (next: ResponseHandler): ResponseHandler =>
  async (result, sent) => {
    const token = result.response.headers.get(HTTPHeaders.REPLACEMENT_AUTHORISATION);
    if (token) await replaceToken(token, sent);
    return next(result, sent);
  };
