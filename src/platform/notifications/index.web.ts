import type { Notifications } from './types';

/** The page asks for no place on the system's list of notifications. */
export const notifications: Notifications = {
  isPermitted: async () => false,
  requestPermission: async () => false,
  setBadgeCount: async () => {},
  createChannel: async () => {},
  show: async () => {},
  onPressed: () => ({ remove: () => {} }),
};
