import { isRefused, UserChangedError } from '#/base/logging/errors';
import { asTexts } from '#/lib/untrusted';
import { getViewer } from '#/session/viewer';
import { exchange } from '../exchange';
import type { RefreshResult } from '../TokenRefresher';
import type { ErrorMiddleware, FailedResponse, RequestOptions } from '../types';
import { REFRESH_TOKEN_PATH } from '../vocabulary';
import { getParsedDataFromResponse } from './errorMiddleware';

type Refresh = (options: RequestOptions) => Promise<RefreshResult>;

/** Only the stored token can be refreshed. */
function wasTokenRejected(failure: unknown, url: string, { sentToken }: RequestOptions): boolean {
  const { status } = failure as FailedResponse;
  return status === 401 && sentToken !== undefined && !url.endsWith(REFRESH_TOKEN_PATH);
}

/** A wrong password also returns 401; sending it again would count as a second failed sign-in. */
async function wereCredentialsRejected(failure: unknown): Promise<boolean> {
  const { code, messages } = Object(await getParsedDataFromResponse(failure));
  return [code, ...asTexts(messages)].includes('failedAuthentication');
}

/** Refreshes a rejected token and retries the request once with the new one. */
export function tokenRefresh(refresh: Refresh): ErrorMiddleware {
  return next => async (failure, url, options, send, handleResponse) => {
    const goOn = (reason = failure) => next(reason, url, options, send, handleResponse);
    if (!wasTokenRejected(failure, url, options)) return goOn();
    if (await wereCredentialsRejected(failure)) return goOn();
    let reason = failure;
    const renewed = await refresh({ headers: options.headers }).catch(error => {
      // A member gets one alert that the session has ended, not another one for each request.
      if (isRefused(error) && getViewer()) reason = new UserChangedError();
    });
    if (!renewed?.parsedData.authorisationToken) return goOn(reason);

    const repeated = await exchange(send, url, options);
    return 'response' in repeated
      ? handleResponse({ response: repeated.response }, repeated.sent)
      : next(repeated.failure, url, repeated.sent, send, handleResponse);
  };
}
