export const AUTH_USER_CANCELLED = 'AUTH_USER_CANCELLED';
export const CLEARTEXT_NOT_PERMITTED = 'CLEARTEXT_NOT_PERMITTED';
export const DISMISSED = 'dismissed';
export const NAVIGATION_WRAPPER_ERROR = 'NavigationWrapper';
export const NETWORK_REQUEST_FAILED = 'Network request failed';
/** Part of the text under which the service files a value that was thrown and is no error. */
export const NON_EXCEPTION_ERROR = ' captured as exception with keys';
export const NOTIFICATIONS_ARE_NOT_ALLOWED = 'Notifications are not allowed for this application';
export const REALM_NO_LONGER_SUPPORTED = 'no settings found for realm';
export const SERVICE_NOT_AVAILABLE = 'SERVICE_NOT_AVAILABLE';

function read(value: unknown, field: string): unknown {
  return typeof value === 'object' && value !== null ? Reflect.get(value, field) : undefined;
}

/** A failure of the script itself. */
export function isJSError(value: unknown): value is { stack: string } {
  const stack = read(value, 'stack');
  return typeof stack === 'string' && stack !== '';
}

/** A request that failed: the client leaves the decoded body on what it rejects with. */
export function isHttpError(value: unknown): value is { parsedData: object | string } {
  const body = read(value, 'parsedData');
  const hasBody =
    typeof body === 'string' ? body !== '' : typeof body === 'object' && body !== null;
  return hasBody && !isJSError(value);
}

/** The web service has given up the realm that this build belongs to. */
export function isRealmNoLongerSupported(error: unknown): boolean {
  const messages = read(error, 'messages');
  return (
    Array.isArray(messages) &&
    messages.some(message => String(message).toLowerCase().includes(REALM_NO_LONGER_SUPPORTED))
  );
}

export function transformFirebaseError(error: unknown): { code: unknown } {
  return { code: read(error, 'code') };
}

/** A failure in a few words, for analytics. */
export function getAnalyticsErrorType(error: unknown): string {
  const messages = read(error, 'messages');
  const text =
    !(error instanceof Error) && Array.isArray(messages) ? messages[0] : read(error, 'message');
  return text ? String(text) : 'unknown';
}
