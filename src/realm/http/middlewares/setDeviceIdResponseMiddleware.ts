import type { StorageProvider } from '../../storage/StorageProvider';
import type { ResponseMiddleware } from '../types';
import { DEVICE_ID_KEY } from '../vocabulary';

interface SignInResponse {
  authentication?: SignInResponse;
  authorisationToken?: string;
  deviceId?: string;
}

/** Stores the device id that comes with a token pair. */
export function setDeviceIdResponseMiddleware(
  storageProvider: StorageProvider,
): ResponseMiddleware {
  return next => async (result, sent) => {
    const response = result.parsedData as SignInResponse | null | undefined;
    const { authorisationToken, deviceId } = response?.authentication ?? response ?? {};
    if (deviceId && authorisationToken) await storageProvider.set(DEVICE_ID_KEY, deviceId);
    return next(result, sent);
  };
}
