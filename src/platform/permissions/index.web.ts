import { PermissionStatus, type Permissions } from './types';

/** A page can use none of it. */
export const permissions: Permissions = {
  check: async () => PermissionStatus.UNAVAILABLE,
  request: async () => PermissionStatus.UNAVAILABLE,
};
