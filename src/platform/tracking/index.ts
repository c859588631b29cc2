import {
  getAdvertisingIdAsync,
  getTrackingPermissionsAsync,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';
import { appState } from '#/platform/appState';
import type { Tracking, TrackingPermission } from './types';

const waitForReturn = () =>
  new Promise<void>(resolve => {
    const subscription = appState.addListener(state => {
      if (state !== 'active') return;
      subscription.remove();
      resolve();
    });
  });

/**
 * iOS shows the prompt to an active app only, which it isn't while another system prompt is open, such
 * as the one for notifications. The status then stays undetermined.
 */
async function requestPermission(): Promise<TrackingPermission> {
  if (appState.current !== 'active') await waitForReturn();
  const { status } = await requestTrackingPermissionsAsync();
  if (status !== 'undetermined') return status;
  await waitForReturn();
  return requestPermission();
}

export const tracking: Tracking = {
  getPermission: async () => (await getTrackingPermissionsAsync()).status,
  requestPermission,
  async getAdvertisingId() {
    // The OS withholds the id when the user limits ad tracking.
    const advertisingId = await getAdvertisingIdAsync();
    return { advertisingId: advertisingId ?? '', isLimitAdTrackingEnabled: !advertisingId };
  },
};
