import type { StorageProvider } from '../../storage/StorageProvider';
import { withDefaultHeaders } from '../headers';
import type { RequestMiddleware } from '../types';
import { API_KEY, HTTPHeaders, NORV_APP_HEADER, REALM_KEY } from '../vocabulary';

/** Adds the headers that identify the app and realm. */
export function defaultRequestHeaders(
  storageProvider: StorageProvider,
  appVersion?: string,
): RequestMiddleware {
  return next => async (url, options) => {
    const [apiKey, realm] = await Promise.all([
      storageProvider.get(API_KEY),
      storageProvider.get(REALM_KEY),
    ]);
    const headers = withDefaultHeaders(options.headers, {
      [HTTPHeaders.API_KEY]: apiKey,
      [HTTPHeaders.REALM]: realm,
      [HTTPHeaders.APP]: NORV_APP_HEADER,
      [HTTPHeaders.APP_VERSION]: appVersion,
    });
    return next(url, { ...options, headers });
  };
}
