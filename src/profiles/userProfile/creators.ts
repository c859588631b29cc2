import { createAction } from '#/base/createAction';
import type { PinResetRequest } from '#/profiles/account/types';
import type {
  CreateProfileRequest,
  DeleteProfileRequest,
  NormalisedProfileList,
  SetPinRequest,
  SwitchProfileRequest,
  UpdateProfileRequest,
  UserProfile,
  UserProfileFailure,
} from './types';

export const UserProfileActionTypes = {
  CLEAR_ERRORS: '[User Profile] CLEAR_ERRORS',
  CLEAR_STATE: '[User Profile] CLEAR_STATE',
  CONFIRM_RESET_PIN_REQUEST: '[User Profile] CONFIRM_RESET_PIN_REQUEST',
  CONFIRM_RESET_PIN_SUCCESS: '[User Profile] CONFIRM_RESET_PIN_SUCCESS',
  CONFIRM_RESET_PIN_FAILURE: '[User Profile] CONFIRM_RESET_PIN_FAILURE',
  CREATE_PROFILE_REQUEST: '[User Profile] CREATE_REQUEST',
  CREATE_PROFILE_SUCCESS: '[User Profile] CREATE_SUCCESS',
  CREATE_PROFILE_FAILURE: '[User Profile] CREATE_FAILURE',
  DELETE_PROFILE_REQUEST: '[User Profile] DELETE_REQUEST',
  DELETE_PROFILE_SUCCESS: '[User Profile] DELETE_SUCCESS',
  DELETE_PROFILE_FAILURE: '[User Profile] DELETE_FAILURE',
  FETCH_PROFILE_LIST_REQUEST: '[User Profile] FETCH_LIST_REQUEST',
  FETCH_PROFILE_LIST_SUCCESS: '[User Profile] FETCH_LIST_SUCCESS',
  FETCH_PROFILE_LIST_FAILURE: '[User Profile] FETCH_LIST_FAILURE',
  FETCH_PROFILE_REQUEST: '[User Profile] FETCH_REQUEST',
  FETCH_PROFILE_SUCCESS: '[User Profile] FETCH_SUCCESS',
  FETCH_PROFILE_FAILURE: '[User Profile] FETCH_FAILURE',
  RESET_PIN_REQUEST: '[User Profile] RESET_PIN_REQUEST',
  RESET_PIN_SUCCESS: '[User Profile] RESET_PIN_SUCCESS',
  RESET_PIN_FAILURE: '[User Profile] RESET_PIN_FAILURE',
  SET_PIN_REQUEST: '[User Profile] SET_PIN_REQUEST',
  SET_PIN_SUCCESS: '[User Profile] SET_PIN_SUCCESS',
  SET_PIN_FAILURE: '[User Profile] SET_PIN_FAILURE',
  SWITCH_PROFILE_REQUEST: '[User Profile] SWITCH_REQUEST',
  SWITCH_PROFILE_SUCCESS: '[User Profile] SWITCH_SUCCESS',
  SWITCH_PROFILE_FAILURE: '[User Profile] SWITCH_FAILURE',
  UPDATE_PROFILE_REQUEST: '[User Profile] UPDATE_REQUEST',
  UPDATE_PROFILE_SUCCESS: '[User Profile] UPDATE_SUCCESS',
  UPDATE_PROFILE_FAILURE: '[User Profile] UPDATE_FAILURE',
  UPDATE_STORED_PIN: '[User Profile] UPDATE_STORED_PIN',
} as const;

const Types = UserProfileActionTypes;

const failure =
  <Type extends string>(type: Type) =>
  (payload: UserProfileFailure) =>
    createAction(type, payload);

export const UserProfileReduxActions = {
  clearErrors: () => createAction(Types.CLEAR_ERRORS),
  clearState: () => createAction(Types.CLEAR_STATE),
  confirmResetPinRequest: (payload: { code: string }) =>
    createAction(Types.CONFIRM_RESET_PIN_REQUEST, payload),
  confirmResetPinSuccess: () => createAction(Types.CONFIRM_RESET_PIN_SUCCESS),
  confirmResetPinFailure: failure(Types.CONFIRM_RESET_PIN_FAILURE),
  createProfileRequest: (payload: CreateProfileRequest) =>
    createAction(Types.CREATE_PROFILE_REQUEST, payload),
  createProfileSuccess: (profile: UserProfile) =>
    createAction(Types.CREATE_PROFILE_SUCCESS, profile),
  createProfileFailure: failure(Types.CREATE_PROFILE_FAILURE),
  deleteProfileRequest: (payload: DeleteProfileRequest) =>
    createAction(Types.DELETE_PROFILE_REQUEST, payload),
  deleteProfileSuccess: (payload: DeleteProfileRequest) =>
    createAction(Types.DELETE_PROFILE_SUCCESS, payload),
  deleteProfileFailure: failure(Types.DELETE_PROFILE_FAILURE),
  fetchProfileListRequest: () => createAction(Types.FETCH_PROFILE_LIST_REQUEST),
  fetchProfileListSuccess: (list: NormalisedProfileList) =>
    createAction(Types.FETCH_PROFILE_LIST_SUCCESS, list),
  fetchProfileListFailure: failure(Types.FETCH_PROFILE_LIST_FAILURE),
  fetchProfileRequest: (payload: { id: string }) =>
    createAction(Types.FETCH_PROFILE_REQUEST, payload),
  fetchProfileSuccess: (profile: UserProfile) => createAction(Types.FETCH_PROFILE_SUCCESS, profile),
  fetchProfileFailure: failure(Types.FETCH_PROFILE_FAILURE),
  resetPinRequest: (payload: PinResetRequest = {}) =>
    createAction(Types.RESET_PIN_REQUEST, payload),
  resetPinSuccess: () => createAction(Types.RESET_PIN_SUCCESS),
  resetPinFailure: failure(Types.RESET_PIN_FAILURE),
  setPinRequest: (payload: SetPinRequest) => createAction(Types.SET_PIN_REQUEST, payload),
  setPinSuccess: (payload: { pin: string }) => createAction(Types.SET_PIN_SUCCESS, payload),
  setPinFailure: failure(Types.SET_PIN_FAILURE),
  switchProfileRequest: (payload: SwitchProfileRequest) =>
    createAction(Types.SWITCH_PROFILE_REQUEST, payload),
  switchProfileSuccess: (payload: { id: string; pin?: string }) =>
    createAction(Types.SWITCH_PROFILE_SUCCESS, payload),
  switchProfileFailure: failure(Types.SWITCH_PROFILE_FAILURE),
  updateProfileRequest: (payload: UpdateProfileRequest) =>
    createAction(Types.UPDATE_PROFILE_REQUEST, payload),
  updateProfileSuccess: (payload: UpdateProfileRequest) =>
    createAction(Types.UPDATE_PROFILE_SUCCESS, payload),
  updateProfileFailure: failure(Types.UPDATE_PROFILE_FAILURE),
  /** Stores a PIN, or clears it when none is given. */
  updateStoredPin: (payload: { pin?: string }) => createAction(Types.UPDATE_STORED_PIN, payload),
};
