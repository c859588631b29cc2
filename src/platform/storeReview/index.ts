import { isAvailableAsync, requestReview } from 'expo-store-review';
import { Linking, Platform } from 'react-native';
import { settings } from '#/platform/settings';
import type { RatingOptions, StoreReview } from './types';

const { stores } = settings;

function getStorePage({ appleId, googlePackageName }: RatingOptions): string | undefined {
  if (Platform.OS === 'ios') {
    return appleId && `${stores.apple}/app/id${appleId}?action=write-review`;
  }
  return googlePackageName && `${stores.google}/store/apps/details?id=${googlePackageName}`;
}

async function requestInApp(): Promise<boolean> {
  try {
    if (!(await isAvailableAsync())) return false;
    await requestReview();
    return true;
  } catch {
    // The store page takes its place.
    return false;
  }
}

async function openStorePage(options: RatingOptions): Promise<boolean> {
  const page = getStorePage(options);
  if (!page) return false;
  try {
    await Linking.openURL(page);
    return true;
  } catch {
    // A phone without the store.
    return false;
  }
}

export const storeReview: StoreReview = {
  rate: async options => (await requestInApp()) || openStorePage(options),
};
