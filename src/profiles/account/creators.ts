import { createAction } from '#/base/createAction';
import type {
  AccountFailure,
  AccountInformationRecord,
  DeleteAccountRequest,
  LinkedAccountRecord,
  ParentalControlRequest,
  PinLoginRequest,
  PinResetRequest,
  UpdateUserPreferencesRequest,
  UserPreferenceRecord,
} from './types';

export const AccountActionTypes = {
  DELETE_ACCOUNT_REQUEST: '[Account] DELETE_ACCOUNT_REQUEST',
  DELETE_ACCOUNT_SUCCESS: '[Account] DELETE_ACCOUNT_SUCCESS',
  DELETE_ACCOUNT_FAILURE: '[Account] DELETE_ACCOUNT_FAILURE',
  FETCH_USER_PREFERENCES_REQUEST: '[Account] FETCH_USER_PREFERENCES_REQUEST',
  FETCH_USER_PREFERENCES_SUCCESS: '[Account] FETCH_USER_PREFERENCES_SUCCESS',
  FETCH_USER_PREFERENCES_FAILURE: '[Account] FETCH_USER_PREFERENCES_FAILURE',
  UPDATE_USER_PREFERENCES_REQUEST: '[Account] UPDATE_USER_PREFERENCES_REQUEST',
  UPDATE_USER_PREFERENCES_SUCCESS: '[Account] UPDATE_USER_PREFERENCES_SUCCESS',
  UPDATE_USER_PREFERENCES_FAILURE: '[Account] UPDATE_USER_PREFERENCES_FAILURE',
  CLEAR_USER_PREFERENCES: '[Account] CLEAR_USER_PREFERENCES',
  FETCH_ACCOUNT_INFORMATION_REQUEST: '[Account] FETCH_ACCOUNT_INFORMATION_REQUEST',
  FETCH_ACCOUNT_INFORMATION_SUCCESS: '[Account] FETCH_ACCOUNT_INFORMATION_SUCCESS',
  FETCH_ACCOUNT_INFORMATION_FAILURE: '[Account] FETCH_ACCOUNT_INFORMATION_FAILURE',
  PIN_LOGIN_REQUEST: '[Account] PIN_LOGIN_REQUEST',
  PIN_LOGIN_SUCCESS: '[Account] PIN_LOGIN_SUCCESS',
  PIN_LOGIN_FAILURE: '[Account] PIN_LOGIN_FAILURE',
  UPDATE_PARENTAL_CONTROL_REQUEST: '[Account] UPDATE_PARENTAL_CONTROL_REQUEST',
  UPDATE_PARENTAL_CONTROL_SUCCESS: '[Account] UPDATE_PARENTAL_CONTROL_SUCCESS',
  UPDATE_PARENTAL_CONTROL_FAILURE: '[Account] UPDATE_PARENTAL_CONTROL_FAILURE',
  PARENTAL_CONTROL_FORGOTTEN_PIN_REQUEST: '[Account] PARENTAL_CONTROL_FORGOTTEN_PIN_REQUEST',
  PARENTAL_CONTROL_FORGOTTEN_PIN_SUCCESS: '[Account] PARENTAL_CONTROL_FORGOTTEN_PIN_SUCCESS',
  PARENTAL_CONTROL_FORGOTTEN_PIN_FAILURE: '[Account] PARENTAL_CONTROL_FORGOTTEN_PIN_FAILURE',
  SET_LINKED_ACCOUNTS: '[Account] SET_LINKED_ACCOUNTS',
  UNLINK_PROVIDER_REQUEST: '[Account] UNLINK_PROVIDER_REQUEST',
  UNLINK_PROVIDER_SUCCESS: '[Account] UNLINK_PROVIDER_SUCCESS',
  UNLINK_PROVIDER_FAILURE: '[Account] UNLINK_PROVIDER_FAILURE',
} as const;

const Types = AccountActionTypes;

export const AccountReduxActions = {
  deleteAccountRequest: (payload?: DeleteAccountRequest) =>
    createAction(Types.DELETE_ACCOUNT_REQUEST, payload),
  deleteAccountSuccess: () => createAction(Types.DELETE_ACCOUNT_SUCCESS),
  deleteAccountFailure: () => createAction(Types.DELETE_ACCOUNT_FAILURE),
  fetchUserPreferencesRequest: () => createAction(Types.FETCH_USER_PREFERENCES_REQUEST),
  fetchUserPreferencesSuccess: (preferences?: UserPreferenceRecord) =>
    createAction(Types.FETCH_USER_PREFERENCES_SUCCESS, preferences),
  fetchUserPreferencesFailure: () => createAction(Types.FETCH_USER_PREFERENCES_FAILURE),
  updateUserPreferencesRequest: (payload: UpdateUserPreferencesRequest) =>
    createAction(Types.UPDATE_USER_PREFERENCES_REQUEST, payload),
  updateUserPreferencesSuccess: (preferences: UserPreferenceRecord) =>
    createAction(Types.UPDATE_USER_PREFERENCES_SUCCESS, preferences),
  updateUserPreferencesFailure: () => createAction(Types.UPDATE_USER_PREFERENCES_FAILURE),
  clearUserPreferences: () => createAction(Types.CLEAR_USER_PREFERENCES),
  fetchAccountInformationRequest: () => createAction(Types.FETCH_ACCOUNT_INFORMATION_REQUEST),
  fetchAccountInformationSuccess: (account: AccountInformationRecord) =>
    createAction(Types.FETCH_ACCOUNT_INFORMATION_SUCCESS, account),
  fetchAccountInformationFailure: () => createAction(Types.FETCH_ACCOUNT_INFORMATION_FAILURE),
  pinLoginRequest: (payload: PinLoginRequest) => createAction(Types.PIN_LOGIN_REQUEST, payload),
  pinLoginSuccess: () => createAction(Types.PIN_LOGIN_SUCCESS),
  pinLoginFailure: () => createAction(Types.PIN_LOGIN_FAILURE),
  updateParentalControlRequest: (payload: ParentalControlRequest) =>
    createAction(Types.UPDATE_PARENTAL_CONTROL_REQUEST, payload),
  updateParentalControlSuccess: () => createAction(Types.UPDATE_PARENTAL_CONTROL_SUCCESS),
  updateParentalControlFailure: () => createAction(Types.UPDATE_PARENTAL_CONTROL_FAILURE),
  parentalControlForgottenPinRequest: (payload: PinResetRequest = {}) =>
    createAction(Types.PARENTAL_CONTROL_FORGOTTEN_PIN_REQUEST, payload),
  parentalControlForgottenPinSuccess: () =>
    createAction(Types.PARENTAL_CONTROL_FORGOTTEN_PIN_SUCCESS),
  parentalControlForgottenPinFailure: () =>
    createAction(Types.PARENTAL_CONTROL_FORGOTTEN_PIN_FAILURE),
  setLinkedAccounts: (accounts: LinkedAccountRecord[]) =>
    createAction(Types.SET_LINKED_ACCOUNTS, accounts),
  unlinkProviderRequest: () => createAction(Types.UNLINK_PROVIDER_REQUEST),
  unlinkProviderSuccess: (providerName: string) =>
    createAction(Types.UNLINK_PROVIDER_SUCCESS, providerName),
  unlinkProviderFailure: (failure: AccountFailure) =>
    createAction(Types.UNLINK_PROVIDER_FAILURE, failure),
};
