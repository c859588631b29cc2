import { settings } from '#/platform/settings';

export const BuildType = { RELEASE: 'RELEASE', DEBUG: 'DEBUG', E2E: 'E2E' } as const;
export type BuildType = (typeof BuildType)[keyof typeof BuildType];

export const Environment = {
  DEVELOPMENT: 'development',
  E2E: 'e2e',
  PRODUCTION: 'production',
  STAGING: 'staging',
} as const;
export type Environment = (typeof Environment)[keyof typeof Environment];

/** Build information and compile-time feature flags. */
export const buildConfig = {
  NORV_REALM: settings.realm,
  NORV_ENVIRONMENT: settings.environment,
  BUILD_TYPE: settings.buildType,
  NORV_CODE_VERSION: settings.codeVersion,
  NORV_BUILD_NUMBER: settings.buildNumber,
  NORV_OTA_PARENT_CODE_VERSION: settings.parentCodeVersion,
  NORV_PLAYER_VERSION: settings.playerVersion,
  NORV_DEVICE: settings.deviceFlavour,
  IS_AMAZON_DEVICE: settings.isAmazonDevice,
  SENTRY_DSN: settings.errorReports.dsn,
  ...settings.switches,
} as const;
