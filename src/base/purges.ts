import { AccountActionTypes } from '#/profiles/account/creators';
import { AppActionTypes } from './state/app/creators';

/** Actions after which the user, or the user's permissions, have changed. */
export const PURGES: string[] = [
  AppActionTypes.PURGE,
  AppActionTypes.PROFILE_SWITCH_PURGE,
  AccountActionTypes.UPDATE_PARENTAL_CONTROL_SUCCESS,
];
