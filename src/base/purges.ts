import { AccountActionTypes } from '#/profiles/account/creators';
import { AppActionTypes } from './state/app/creators';

/** After these actions the application belongs to another user, or to the same one with other rights. */
export const PURGES: string[] = [
  AppActionTypes.PURGE,
  AppActionTypes.PROFILE_SWITCH_PURGE,
  AccountActionTypes.UPDATE_PARENTAL_CONTROL_SUCCESS,
];
