import { call, put } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { watchEvery } from '#/base/watchers';
import { transformCountryResponse } from '#/session/fields/countryList';
import type { AuthenticationProvider } from '#/session/types';
import { AuthenticationActions, AuthenticationActionTypes as Types } from './actions';
import { AuthenticationApi } from './api';
import type { ConsentPrompt, ConsentSubmission, FlowSubmission } from './types';

export function* handleFetchConsentLabels() {
  try {
    const prompt: ConsentPrompt | undefined = yield call(AuthenticationApi.getConsentLabels);
    yield put(AuthenticationActions.fetchConsentLabelsSuccess(prompt ?? {}));
  } catch (error) {
    yield put(AuthenticationActions.fetchConsentLabelsFailure(error));
  }
}

type CountryResponse = Parameters<typeof transformCountryResponse>[0];

export function* handleFetchCountryList() {
  try {
    const response: CountryResponse | undefined = yield call(AuthenticationApi.getCountryList);
    const list = transformCountryResponse(response ?? {});
    yield put(AuthenticationActions.fetchCountryListSuccess(list));
  } catch (error) {
    yield put(AuthenticationActions.fetchCountryListFailure(error));
  }
}

export function* handleFetchProviders() {
  try {
    const response: { authenticationProviders?: AuthenticationProvider[] } | undefined = yield call(
      AuthenticationApi.getAuthenticationProviders,
    );
    const providers = response?.authenticationProviders ?? [];
    yield put(AuthenticationActions.fetchProvidersSuccess(providers));
  } catch (error) {
    yield put(AuthenticationActions.fetchProvidersFailure(error));
  }
}

/** `onSubmit` reports its own errors; this saga only has to unlock the form. */
export function* handleSubmit({ payload }: Required<Action<FlowSubmission>>) {
  try {
    yield call(payload.onSubmit);
  } catch {
    // Already shown to the user by `onSubmit`.
  } finally {
    yield put(AuthenticationActions.submitDone(payload));
  }
}

/** The answers must be stored first: `onSubmit` reads them from the store. */
export function* handleConsentSubmit({ payload }: Required<Action<ConsentSubmission>>) {
  try {
    yield put(AuthenticationActions.updateConsentValues(payload.values));
    yield call(payload.onSubmit);
  } catch {
    // Already shown to the user by `onSubmit`.
  }
}

export const authenticationSagas = [
  watchEvery(Types.FETCH_CONSENT_LABELS_REQUEST, handleFetchConsentLabels),
  watchEvery(Types.FETCH_COUNTRY_LIST_REQUEST, handleFetchCountryList),
  watchEvery(Types.FETCH_PROVIDERS_REQUEST, handleFetchProviders),
  watchEvery(Types.SUBMIT, handleSubmit),
  watchEvery(Types.CONSENT_SUBMIT, handleConsentSubmit),
];
