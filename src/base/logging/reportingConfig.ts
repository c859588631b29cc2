import { settings } from '#/platform/settings';

export const DEFAULT_SENTRY_CONFIG = {
  dsn: settings.errorReports.defaultAddress,
  tracesSampleRate: 0.1,
};

/** Errors that say nothing about the application. */
export const SENTRY_PARTIAL_SPAM_ERROR_TAGS = [
  'Network request failed',
  'NetworkError',
  'App Hanging: App hanging for at least 2000 ms',
  'hub#captureException',
  'Realm not found',
  'no settings found for realm',
  'failedAuthentication',
];

/** Requests that would push everything else out of a report's trail. */
export const SENTRY_PARTIAL_SPAM_BREADCRUMB_TAGS = [
  '.jpg',
  '.png',
  'heartbeat',
  ...settings.errorReports.silentHosts,
];

export const UNTRACED_ADDRESSES = [...settings.errorReports.untracedHosts, 'pubnub'];
