import { PermissionStatus, type Permissions } from './types';

/** No permission is available on web. */
export const permissions: Permissions = {
  check: async () => PermissionStatus.UNAVAILABLE,
  request: async () => PermissionStatus.UNAVAILABLE,
};
