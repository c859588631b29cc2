import { Platform } from 'react-native';
import { settings } from '#/platform/settings';
import type { StoreIds } from './types';

/** URL of the app's listing in this platform's store. */
export function getStorePage({ appleId, googlePackageName }: StoreIds): string | undefined {
  const { apple, google } = settings.stores;
  if (Platform.OS === 'ios') return appleId && `${apple}/app/id${appleId}`;
  return googlePackageName && `${google}/store/apps/details?id=${googlePackageName}`;
}
