import type { LoadAppsFlyer } from './types';

export const loadAppsFlyer: LoadAppsFlyer = async () =>
  (await import('react-native-appsflyer')).default;
