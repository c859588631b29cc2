export const PermissionStatus = {
  /** The device has no such thing. */
  UNAVAILABLE: 'unavailable',
  /** Granted for a part of it. */
  LIMITED: 'limited',
  /** Refused for good: only the system's settings can change it. */
  BLOCKED: 'blocked',
  /** Not asked for yet, or refused once. */
  DENIED: 'denied',
  GRANTED: 'granted',
} as const;
export type PermissionStatus = (typeof PermissionStatus)[keyof typeof PermissionStatus];

export type Permission = 'calendar';

/** What the system lets the application use. */
export interface Permissions {
  check(permission: Permission): Promise<PermissionStatus>;
  /** Asks the user, where the system still lets it. */
  request(permission: Permission): Promise<PermissionStatus>;
}
