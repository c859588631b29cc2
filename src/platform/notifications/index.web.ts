import type { Notifications } from './types';

/** Web doesn't use system notifications. */
export const notifications: Notifications = {
  isPermitted: async () => false,
  requestPermission: async () => false,
  setBadgeCount: async () => {},
  createChannel: async () => {},
  show: async () => {},
  dismissAll: async () => {},
  onPressed: () => ({ remove: () => {} }),
};
