export const PermissionStatus = {
  /** The device doesn't have the feature. */
  UNAVAILABLE: 'unavailable',
  /** Partially granted. */
  LIMITED: 'limited',
  /** Permanently denied: can only be changed in the system settings. */
  BLOCKED: 'blocked',
  /** Not requested yet, or denied once. */
  DENIED: 'denied',
  GRANTED: 'granted',
} as const;
export type PermissionStatus = (typeof PermissionStatus)[keyof typeof PermissionStatus];

export type Permission = 'calendar';

/** OS runtime permissions. */
export interface Permissions {
  check(permission: Permission): Promise<PermissionStatus>;
  /** Never prompts: the app doesn't use the location itself. */
  hasLocationAccess(): Promise<boolean>;
  /** Prompts the user, if the OS still allows it. */
  request(permission: Permission): Promise<PermissionStatus>;
}
