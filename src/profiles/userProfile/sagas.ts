import { call, put, select } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { cancelOnPurge, watchEvery, watchLatest } from '#/base/watchers';
import { toFailure } from '#/profiles/account/toFailure';
import { transformPreferencesData } from '#/profiles/account/transformPreferencesData';
import type { PinResetRequest } from '#/profiles/account/types';
import { getSessionUser } from '#/session/authentication/selectors';
import { saveProfileLock } from '#/session/profileLock';
import type { SessionUser } from '#/session/types';
import { UserProfileApi } from './api';
import { UserProfileReduxActions as Actions, UserProfileActionTypes as Types } from './creators';
import { normaliseProfileListData, sanitizeProfile } from './normaliseProfileListData';
import {
  type CreateProfileRequest,
  type DeleteProfileRequest,
  type SetPinRequest,
  type SwitchProfileRequest,
  type UpdateProfileRequest,
  type UserProfile,
  UserProfileCategory,
  type UserProfileListResponse,
} from './types';

export function* handleCreateUserProfileRequest({
  payload,
}: Required<Action<CreateProfileRequest>>) {
  const { accountId, avatar, callback, displayName, preferences, type } = payload;
  try {
    const { id }: { id: string } = yield call(UserProfileApi.createProfile, payload);
    const user: SessionUser | undefined = yield select(getSessionUser);
    yield put(
      Actions.createProfileSuccess({
        accountId: accountId ?? user?.sub ?? '',
        avatar,
        category: UserProfileCategory.SECONDARY,
        displayName,
        preferences,
        profileId: id,
        type,
      }),
    );
    callback?.();
  } catch (error) {
    yield put(Actions.createProfileFailure(toFailure(error)));
    payload.onFailure?.(toFailure(error));
  }
}

export function* handleUpdateUserProfileRequest({
  payload,
}: Required<Action<UpdateProfileRequest>>) {
  const request = { ...payload, preferences: transformPreferencesData(payload.preferences) };
  try {
    yield call(UserProfileApi.updateProfile, request);
    yield put(Actions.updateProfileSuccess(request));
    payload.callback?.();
  } catch (error) {
    yield put(Actions.updateProfileFailure(toFailure(error)));
    payload.onFailure?.(toFailure(error));
  }
}

export function* handleDeleteUserProfileRequest({
  payload,
}: Required<Action<DeleteProfileRequest>>) {
  try {
    yield call(UserProfileApi.deleteProfile, payload);
    yield put(Actions.deleteProfileSuccess(payload));
    payload.callback?.();
  } catch (error) {
    yield put(Actions.deleteProfileFailure(toFailure(error)));
    payload.onFailure?.(toFailure(error));
  }
}

export function* handleSwitchUserProfileRequest({
  payload: { callback, id, pin },
}: Required<Action<SwitchProfileRequest>>) {
  let succeeded = false;
  let token = '';
  try {
    const { authToken }: { authToken: string } = yield call(UserProfileApi.switchProfile, {
      id,
      pin,
    });
    yield put(Actions.switchProfileSuccess({ id, pin }));
    succeeded = true;
    token = authToken;
  } catch (error) {
    yield put(Actions.switchProfileFailure(toFailure(error)));
  }
  callback(succeeded, token);
}

export function* handleSetPinRequest({
  payload: { callback, pin },
}: Required<Action<SetPinRequest>>) {
  try {
    yield call(UserProfileApi.setAccountPin, { pin });
  } catch (error) {
    // Notify the caller before the store clears its flag.
    callback?.(pin, false, error);
    yield put(Actions.setPinFailure(toFailure(error)));
    return;
  }
  yield put(Actions.setPinSuccess({ pin }));
  callback?.(pin, true);
}

/** The backend emails the account holder. */
export function* handleResetPin({ payload }: Action<PinResetRequest>) {
  try {
    yield call(UserProfileApi.resetPin);
    yield put(Actions.resetPinSuccess());
    payload?.callback?.(true);
  } catch (error) {
    yield put(Actions.resetPinFailure(toFailure(error)));
    payload?.callback?.(false);
  }
}

export function* handleConfirmPinReset({ payload }: Required<Action<{ code: string }>>) {
  try {
    yield call(UserProfileApi.confirmResetPin, payload);
    yield put(Actions.confirmResetPinSuccess());
  } catch (error) {
    yield put(Actions.confirmResetPinFailure(toFailure(error)));
  }
}

export function* handleFetchProfileListRequest() {
  try {
    const list: UserProfileListResponse = yield call(UserProfileApi.getProfileList);
    yield put(Actions.fetchProfileListSuccess(normaliseProfileListData(list)));
  } catch (error) {
    yield put(Actions.fetchProfileListFailure(toFailure(error)));
  }
}

export function* handleFetchProfileRequest({ payload }: Required<Action<{ id: string }>>) {
  try {
    const profile: UserProfile = yield call(UserProfileApi.getProfile, payload);
    yield put(Actions.fetchProfileSuccess(sanitizeProfile(profile)));
  } catch (error) {
    yield put(Actions.fetchProfileFailure(toFailure(error)));
  }
}

function* handleLockChange() {
  yield call(saveProfileLock);
}

export const userProfileSagas = [
  watchEvery(Types.CONFIRM_RESET_PIN_REQUEST, handleConfirmPinReset),
  watchEvery(Types.CREATE_PROFILE_REQUEST, handleCreateUserProfileRequest),
  watchEvery(Types.DELETE_PROFILE_REQUEST, handleDeleteUserProfileRequest),
  watchEvery(Types.FETCH_PROFILE_LIST_REQUEST, handleFetchProfileListRequest),
  watchEvery(Types.FETCH_PROFILE_REQUEST, handleFetchProfileRequest),
  watchEvery(Types.RESET_PIN_REQUEST, handleResetPin),
  watchEvery(Types.SET_PIN_REQUEST, handleSetPinRequest),
  watchEvery(Types.SWITCH_PROFILE_REQUEST, handleSwitchUserProfileRequest),
  watchEvery(Types.UPDATE_PROFILE_REQUEST, handleUpdateUserProfileRequest),
  watchLatest(
    [
      Types.CREATE_PROFILE_SUCCESS,
      Types.DELETE_PROFILE_SUCCESS,
      Types.FETCH_PROFILE_LIST_SUCCESS,
      Types.SET_PIN_SUCCESS,
    ],
    handleLockChange,
  ),
].map(cancelOnPurge);
