import type { AppAction } from '#/base/store';
import { AppActionTypes } from './creators';
import type { AppState } from './types';

const appInitialState: AppState = {
  dependencyManagerIsLoading: true,
  hasPrivacySettingsMenuItem: false,
  isApplicationModalVisible: false,
  isLoggingIn: false,
  isLoggingOut: false,
  isPipActive: false,
  isReloading: false,
  lastInitFetchedAt: null,
  showSplashOverlay: false,
  showSplashRoot: true,
};

export function appReducer(state: AppState = appInitialState, action: AppAction): AppState {
  if (action.type !== AppActionTypes.UPDATE) return state;
  return { ...state, ...(action as { payload?: Partial<AppState> }).payload };
}
