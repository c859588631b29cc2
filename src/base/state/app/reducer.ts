import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { AppActions } from './actions';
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
  const { type, payload } = action as ActionOf<typeof AppActions>;
  if (type !== AppActionTypes.UPDATE) return state;
  return { ...state, ...payload };
}
