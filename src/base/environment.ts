import { BuildType, buildConfig, Environment } from './buildConfig';

export function getEnvironment(): Environment {
  return buildConfig.NORV_ENVIRONMENT;
}

const playerEnvironments: Partial<Record<Environment, 'production' | 'staging' | 'development'>> = {
  [Environment.PRODUCTION]: 'production',
  [Environment.STAGING]: 'staging',
  [Environment.DEVELOPMENT]: 'development',
  [Environment.E2E]: 'development',
};

/** Returns the environment under the name that the native player uses. */
export function getPlayerEnvironment() {
  return playerEnvironments[getEnvironment()];
}

export function isProdEnv(): boolean {
  return getEnvironment() === Environment.PRODUCTION;
}

/** True in builds for end-to-end tests, which disable whatever would make the tests flaky. */
export function isE2E(): boolean {
  return buildConfig.BUILD_TYPE === BuildType.E2E;
}
