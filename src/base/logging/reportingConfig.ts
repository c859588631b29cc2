import { settings } from '#/platform/settings';

export const DEFAULT_SENTRY_CONFIG = {
  dsn: settings.errorReports.defaultUrl,
  tracesSampleRate: 0.1,
};

/** Errors that don't indicate a bug in the app. */
export const SENTRY_PARTIAL_SPAM_ERROR_TAGS = [
  'Network request failed',
  'NetworkError',
  'App Hanging: App hanging for at least 2000 ms',
  'hub#captureException',
  'Realm not found',
  'no settings found for realm',
  'failedAuthentication',
];

/** Frequent requests that would push all other breadcrumbs out of a report. */
export const SENTRY_PARTIAL_SPAM_BREADCRUMB_TAGS = [
  '.jpg',
  '.png',
  'heartbeat',
  ...settings.errorReports.silentHosts,
];

export const UNTRACED_URLS = [...settings.errorReports.untracedHosts, 'pubnub'];
