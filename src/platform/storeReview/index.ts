import { isAvailableAsync, requestReview } from 'expo-store-review';
import { Linking, Platform } from 'react-native';
import { getStorePage } from './getStorePage';
import type { StoreIds, StoreReview } from './types';

async function requestInApp(): Promise<boolean> {
  try {
    if (!(await isAvailableAsync())) return false;
    await requestReview();
    return true;
  } catch {
    // Falls back to the store listing.
    return false;
  }
}

async function openStorePage(ids: StoreIds): Promise<boolean> {
  const page = getStorePage(ids);
  if (!page) return false;
  try {
    // Only Apple's store can open directly on the review form.
    await Linking.openURL(Platform.OS === 'ios' ? `${page}?action=write-review` : page);
    return true;
  } catch {
    // The store isn't installed.
    return false;
  }
}

export const storeReview: StoreReview = {
  isSupported: true,
  rate: async ids => (await requestInApp()) || openStorePage(ids),
};
