import { useSyncExternalStore } from 'react';
import { appState, type DeviceAppState } from './index';

function subscribe(onChange: () => void): () => void {
  const subscription = appState.addListener(onChange);
  return () => subscription.remove();
}

/** Re-renders when the app's state changes. */
export const useAppState = (): DeviceAppState =>
  useSyncExternalStore(subscribe, () => appState.current);
