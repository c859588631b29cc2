import type { LoadAppsFlyer } from './types';

/** The SDK is native only. */
export const loadAppsFlyer: LoadAppsFlyer = async () => undefined;
