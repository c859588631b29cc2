import type { Tracking } from './types';

export const tracking: Tracking = {
  getPermission: async () => 'granted',
  requestPermission: async () => 'granted',
  getAdvertisingId: async () => undefined,
};
