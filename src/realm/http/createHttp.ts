import { DeviceInfo } from '#/base/DeviceInfo';
import { NETWORK_REQUEST_FAILED } from '#/base/logging/errors';
import { settings } from '#/platform/settings';
import { transport } from '#/platform/transport';
import type { StorageProvider } from '../storage/StorageProvider';
import { Http } from './Http';
import { errorMiddleware } from './middlewares/errorMiddleware';
import { languageHeaderMiddleware } from './middlewares/languageHeaderMiddleware';
import { forOwnResponses } from './middlewares/ownService';
import { replacementAuthorisationMiddleWare } from './middlewares/replacementAuthorisationMiddleWare';
import { tokenRefresh } from './middlewares/tokenRefresh';
import { vpnBlockingMiddleWare } from './middlewares/vpnBlockingMiddleWare';
import type { RequestStep } from './types';

const TIMEOUT = 10_000;

/** Each platform has its own network error message; normalise it for callers. */
const driver: RequestStep = (url, { method, headers, body }) =>
  transport(url, {
    method,
    headers,
    body: body as string | FormData | null,
    timeout: TIMEOUT,
  }).catch(() => {
    throw new Error(NETWORK_REQUEST_FAILED);
  });

/** Creates the app's HTTP client for the API at `baseUrl`. */
export function createHttpService(storageProvider: StorageProvider, baseUrl: string): Http {
  const http = new Http({
    baseUrl,
    trustedHosts: settings.trustedHosts,
    driver,
    storageProvider,
    appVersion: DeviceInfo.appVersion,
    useDefaultErrorMiddleware: false,
  });
  http.applyRequestMiddleware([languageHeaderMiddleware]);
  http.applyResponseMiddleware([
    forOwnResponses(http.isOwnUrl, vpnBlockingMiddleWare),
    forOwnResponses(http.isOwnUrl, replacementAuthorisationMiddleWare),
  ]);
  http.applyErrorMiddleware([tokenRefresh(http.refresh), errorMiddleware]);
  return http;
}
