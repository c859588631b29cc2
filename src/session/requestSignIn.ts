import { UserChangedError } from '#/base/logging/errors';
import { createSequence } from '#/lib/createSequence';
import { requireTokens } from './signInOutcome';
import type { SessionTokens } from './types';

const requests = createSequence();

/**
 * Sends a sign-in or sign-up request. Rejects if one that was sent later has succeeded meanwhile: a
 * slow response must not replace whoever has signed in since, nor alert them.
 */
export async function requestSignIn<Response>(send: () => Promise<Response>): Promise<Response> {
  const request = requests.start();
  const response = await send().catch(error => {
    throw requests.isStale(request) ? new UserChangedError() : error;
  });
  if (!requests.apply(request)) throw new UserChangedError();
  return response;
}

export const requestTokens = (reason: string, send: () => Promise<SessionTokens | undefined>) =>
  requestSignIn(async () => requireTokens(await send(), reason));
