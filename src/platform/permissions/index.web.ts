import { PermissionStatus, type Permissions } from './types';

/** No permission is available on web. */
export const permissions: Permissions = {
  check: async () => PermissionStatus.UNAVAILABLE,
  hasLocationAccess: async () => false,
  request: async () => PermissionStatus.UNAVAILABLE,
};
