import {
  getAdvertisingIdAsync,
  getTrackingPermissionsAsync,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';
import type { Tracking } from './types';

export const tracking: Tracking = {
  getPermission: async () => (await getTrackingPermissionsAsync()).status,
  requestPermission: async () => (await requestTrackingPermissionsAsync()).status,
  async getAdvertisingId() {
    // The OS withholds the id when the user limits ad tracking.
    const advertisingId = await getAdvertisingIdAsync();
    return { advertisingId: advertisingId ?? '', isLimitAdTrackingEnabled: !advertisingId };
  },
};
