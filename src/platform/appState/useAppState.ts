import { useEffect, useState } from 'react';
import { appState, type DeviceAppState } from './index';

/** Re-renders when the app's state changes. */
export function useAppState(): DeviceAppState {
  const [state, setState] = useState<DeviceAppState>('active');
  useEffect(() => {
    const subscription = appState.addListener(setState);
    return () => subscription.remove();
  }, []);
  return state;
}
