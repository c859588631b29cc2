import type { StorageProvider } from '../../storage/StorageProvider';
import { withHeader } from '../headers';
import type { RequestMiddleware } from '../types';
import { DEVICE_ID_KEY, HTTPHeaders } from '../vocabulary';

/** Sends the device id that the API issued earlier. */
export function applyDeviceIdHeaderMiddleware(storageProvider: StorageProvider): RequestMiddleware {
  return next => async (url, options) => {
    const deviceId = await storageProvider.get(DEVICE_ID_KEY);
    if (!deviceId) return next(url, options);
    const headers = withHeader(options.headers, HTTPHeaders.DEVICE_ID, deviceId);
    return next(url, { ...options, headers });
  };
}
