import { createAction } from '#/base/createAction';
import type { AppState } from './types';

export const AppActionTypes = {
  UPDATE: '[App] APP_UPDATE',
  PURGE: '[App] PURGE',
  PROFILE_SWITCH_PURGE: '[App] PROFILE_SWITCH_PURGE',
} as const;

export const AppReduxActions = {
  update: (fields: Partial<AppState>) => createAction(AppActionTypes.UPDATE, fields),
  /** Clears all user data. */
  purge: () => createAction(AppActionTypes.PURGE),
  /** Clears the profile's data but keeps the account's downloads. */
  profileSwitchPurge: () => createAction(AppActionTypes.PROFILE_SWITCH_PURGE),
};
