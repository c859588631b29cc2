import { call, put } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { cancelOnPurge, watchEvery } from '#/base/watchers';
import type { HttpResult } from '#/realm/http/types';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { forgetKnownAccounts } from '#/session/knownAccounts';
import type { SessionTokens, StoredTokens } from '#/session/types';
import { AccountApi } from './api';
import { AccountReduxActions as Actions, AccountActionTypes as Types } from './creators';
import { transformPreferencesData } from './transformPreferencesData';
import type {
  AccountInformationRecord,
  DeleteAccountRequest,
  ParentalControlRequest,
  PinLoginRequest,
  PinResetRequest,
  UpdateUserPreferencesRequest,
  UserPreferenceRecord,
} from './types';

/** Sends a request and dispatches the success or failure action. */
function* report(
  request: () => Promise<unknown>,
  success: Action,
  failure: Action,
): Generator<unknown, boolean> {
  try {
    yield call(request);
  } catch {
    yield put(failure);
    return false;
  }
  yield put(success);
  return true;
}

export function* handleDeleteAccountRequest({ payload }: Action<DeleteAccountRequest>) {
  const succeeded: boolean = yield* report(
    AccountApi.deleteAccount,
    Actions.deleteAccountSuccess(),
    Actions.deleteAccountFailure(),
  );
  payload?.callback?.(succeeded);
}

/** The list holds e-mail addresses. */
function* handleAccountDeletion() {
  yield call(forgetKnownAccounts);
}

export function* handleFetchAccountInformationRequest() {
  try {
    const account: AccountInformationRecord = yield call(AccountApi.getAccountInformation);
    yield put(Actions.fetchAccountInformationSuccess(account));
  } catch {
    yield put(Actions.fetchAccountInformationFailure());
  }
}

export function* handleFetchUserPreferencesRequest() {
  try {
    const { parsedData }: HttpResult<UserPreferenceRecord> = yield call(
      AccountApi.getUserPreferences,
    );
    yield put(Actions.fetchUserPreferencesSuccess(parsedData));
  } catch {
    yield put(Actions.fetchUserPreferencesFailure());
  }
}

/** The backend emails the account holder. */
export function* handleParentalControlForgottenPinRequest({ payload }: Action<PinResetRequest>) {
  const succeeded: boolean = yield* report(
    AccountApi.parentalControlForgottenPin,
    Actions.parentalControlForgottenPinSuccess(),
    Actions.parentalControlForgottenPinFailure(),
  );
  payload?.callback?.(succeeded);
}

/** Reads the tokens from device storage: a refresh doesn't update the Redux store. */
async function redeemTvCode(pin: string): Promise<void> {
  const { refreshToken } = await AuthenticationManager.getTokens();
  if (!refreshToken) throw new Error('Nobody is signed in');
  try {
    await AccountApi.pinLogin({ pin, refreshToken });
  } catch (error) {
    // If the request itself refreshed the pair, its body held a spent token.
    const rotated = (await AuthenticationManager.getTokens()).refreshToken;
    if (!rotated || rotated === refreshToken) throw error;
    await AccountApi.pinLogin({ pin, refreshToken: rotated });
  }
}

export function* handlePinLoginRequest({
  payload: { pin, callback },
}: Required<Action<PinLoginRequest>>) {
  try {
    yield call(redeemTvCode, pin);
  } catch (error) {
    yield put(Actions.pinLoginFailure());
    callback(false, error);
    return;
  }
  yield put(Actions.pinLoginSuccess());
  callback(true);
}

/** Doesn't store the token: the caller does, and restarts the app with it. */
export function* handleUpdateParentalControlRequest({
  payload: { pin, status, callback },
}: Required<Action<ParentalControlRequest>>) {
  let authToken: string | undefined;
  let failure: unknown;
  try {
    const response: { authToken?: string } = yield call(AccountApi.updateParentalControl, {
      pin,
      status,
    });
    authToken = response.authToken;
  } catch (error) {
    failure = error;
  }
  // Read after the response: the request itself may have rotated the refresh token.
  const stored: StoredTokens = yield call(AuthenticationManager.getTokens);
  const succeeded = Boolean(authToken);
  const tokens: SessionTokens = {
    authorisationToken: authToken || stored.authorisationToken,
    refreshToken: stored.refreshToken,
  };
  yield put(
    succeeded ? Actions.updateParentalControlSuccess() : Actions.updateParentalControlFailure(),
  );
  callback(succeeded, tokens, failure);
}

export function* handleUpdateUserPreferencesRequest({
  payload: { callback, ...changes },
}: Required<Action<UpdateUserPreferencesRequest>>) {
  const preferences = transformPreferencesData(changes);
  const succeeded: boolean = yield* report(
    () => AccountApi.updateUserPreferences(preferences),
    Actions.updateUserPreferencesSuccess(preferences),
    Actions.updateUserPreferencesFailure(),
  );
  callback?.(succeeded);
}

export const accountSagas = [
  watchEvery(Types.DELETE_ACCOUNT_REQUEST, handleDeleteAccountRequest),
  watchEvery(Types.DELETE_ACCOUNT_SUCCESS, handleAccountDeletion),
  cancelOnPurge(
    watchEvery(Types.FETCH_ACCOUNT_INFORMATION_REQUEST, handleFetchAccountInformationRequest),
  ),
  cancelOnPurge(
    watchEvery(Types.FETCH_USER_PREFERENCES_REQUEST, handleFetchUserPreferencesRequest),
  ),
  watchEvery(
    Types.PARENTAL_CONTROL_FORGOTTEN_PIN_REQUEST,
    handleParentalControlForgottenPinRequest,
  ),
  watchEvery(Types.PIN_LOGIN_REQUEST, handlePinLoginRequest),
  watchEvery(Types.UPDATE_PARENTAL_CONTROL_REQUEST, handleUpdateParentalControlRequest),
  cancelOnPurge(
    watchEvery(Types.UPDATE_USER_PREFERENCES_REQUEST, handleUpdateUserPreferencesRequest),
  ),
];
