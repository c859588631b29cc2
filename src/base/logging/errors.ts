export const AUTH_USER_CANCELLED = 'AUTH_USER_CANCELLED';
export const CLEARTEXT_NOT_PERMITTED = 'CLEARTEXT_NOT_PERMITTED';
export const DISMISSED = 'dismissed';
export const NAVIGATION_WRAPPER_ERROR = 'NavigationWrapper';
export const NETWORK_REQUEST_FAILED = 'Network request failed';
/**
 * Part of the message that the error reporting service uses for thrown values that aren't errors.
 */
export const NON_EXCEPTION_ERROR = ' captured as exception with keys';
export const NOTIFICATIONS_ARE_NOT_ALLOWED = 'Notifications are not allowed for this application';
export const REALM_NO_LONGER_SUPPORTED = 'no settings found for realm';
export const SERVICE_NOT_AVAILABLE = 'SERVICE_NOT_AVAILABLE';

function read(value: unknown, field: string): unknown {
  return typeof value === 'object' && value !== null ? Reflect.get(value, field) : undefined;
}

/** True for JavaScript errors, which have a stack. */
export function isJSError(value: unknown): value is { stack: string } {
  const stack = read(value, 'stack');
  return typeof stack === 'string' && stack !== '';
}

/** True for failed requests: the HTTP client attaches the parsed body to its rejections. */
export function isHttpError(value: unknown): value is { parsedData: object | string } {
  const body = read(value, 'parsedData');
  const hasBody =
    typeof body === 'string' ? body !== '' : typeof body === 'object' && body !== null;
  return hasBody && !isJSError(value);
}

/** A request outlived the user or profile that made it. */
export class UserChangedError extends Error {}

/** Such a failure is no news to whoever is signed in now. */
export function isUserChanged(error: unknown): boolean {
  return [error, read(error, 'response')].some(cause => cause instanceof UserChangedError);
}

/** Whether the API refused the request, so that repeating it can't help. */
export function isRefused(error: unknown): boolean {
  const status = Number(read(read(error, 'response'), 'status') ?? read(error, 'status'));
  return status >= 400 && status < 500 && status !== 408 && status !== 429;
}

/** Whether the backend no longer supports this build's realm. */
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

/** Returns a short error description for analytics. */
export function getAnalyticsErrorType(error: unknown): string {
  const messages = read(error, 'messages');
  const text =
    !(error instanceof Error) && Array.isArray(messages) ? messages[0] : read(error, 'message');
  return text ? String(text) : 'unknown';
}
