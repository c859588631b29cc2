import { AppState } from 'react-native';
import type { AppStateModule, DeviceAppState } from './types';

function toName(status: string | null | undefined): DeviceAppState {
  return status === 'background' || status === 'inactive' ? status : 'active';
}

// react-native-web exposes page visibility through the same API.
export const appState: AppStateModule = {
  get current() {
    return toName(AppState.currentState);
  },
  addListener: listener => {
    const subscription = AppState.addEventListener('change', status => listener(toName(status)));
    return { remove: () => subscription?.remove() };
  },
};

export type { DeviceAppState } from './types';
