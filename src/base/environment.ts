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

/** The environment in the words of the native player. */
export function getPlayerEnvironment() {
  return playerEnvironments[getEnvironment()];
}

export function isProdEnv(): boolean {
  return getEnvironment() === Environment.PRODUCTION;
}

/** A build for automated runs: it switches off what would make them unstable. */
export function isE2E(): boolean {
  return buildConfig.BUILD_TYPE === BuildType.E2E;
}
