import { DeviceInfo } from '#/base/DeviceInfo';
import { settings } from '#/platform/settings';
import type { StorageProvider } from '../storage/StorageProvider';
import { Http } from './Http';
import { errorMiddleware } from './middlewares/errorMiddleware';
import { languageHeaderMiddleware } from './middlewares/languageHeaderMiddleware';
import { forOwnResponses } from './middlewares/ownService';
import { replacementAuthorisationMiddleWare } from './middlewares/replacementAuthorisationMiddleWare';
import { tokenRefresh } from './middlewares/tokenRefresh';
import { userChangeMiddleware } from './middlewares/userChangeMiddleware';
import { vpnBlockingMiddleWare } from './middlewares/vpnBlockingMiddleWare';

/** Services that this build names, and which may have hosts of their own. */
const SERVICE_URLS = [settings.beaconUrl, ...Object.values(settings.searchPageRoots)];

/** Creates the app's HTTP client for the API at `baseUrl`. */
export function createHttpService(storageProvider: StorageProvider, baseUrl: string): Http {
  const http = new Http({
    baseUrl,
    trustedHosts: [...settings.trustedHosts, ...SERVICE_URLS.map(url => new URL(url).host)],
    storageProvider,
    appVersion: DeviceInfo.appVersion,
    useDefaultErrorMiddleware: false,
  });
  http.applyRequestMiddleware([userChangeMiddleware, languageHeaderMiddleware]);
  http.applyResponseMiddleware([
    forOwnResponses(http.isOwnUrl, vpnBlockingMiddleWare),
    forOwnResponses(http.isOwnUrl, replacementAuthorisationMiddleWare),
  ]);
  http.applyErrorMiddleware([tokenRefresh(http.refresh), errorMiddleware]);
  return http;
}
