import { createAction } from '#/base/createAction';
import type { AppState } from './types';

export const AppActionTypes = {
  UPDATE: '[App] APP_UPDATE',
  PURGE: '[App] PURGE',
  PROFILE_SWITCH_PURGE: '[App] PROFILE_SWITCH_PURGE',
} as const;

export const AppReduxActions = {
  update: (fields: Partial<AppState>) => createAction(AppActionTypes.UPDATE, fields),
  /** Forgets everything that belongs to the user. */
  purge: () => createAction(AppActionTypes.PURGE),
  /** Forgets what belongs to the profile; the account's downloads stay. */
  profileSwitchPurge: () => createAction(AppActionTypes.PROFILE_SWITCH_PURGE),
};
