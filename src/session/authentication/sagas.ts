import type { Task } from 'redux-saga';
import { call, fork, join, put, retry, select, take } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import type { RootState } from '#/base/store';
import { watchEvery } from '#/base/watchers';
import { loadCountries } from '#/session/fields/countriesData';
import { transformCountryResponse } from '#/session/fields/countryList';
import { PartitionsActions, PartitionsActionTypes } from '#/session/partitions/actions';
import type { AuthenticationProvider } from '#/session/types';
import { AuthenticationFieldNameEnum as FieldName } from '#/session/vocabulary';
import { AuthenticationActions, AuthenticationActionTypes as Types } from './actions';
import { AuthenticationApi } from './api';
import { buildFlow } from './buildFlow';
import type { ConsentPrompt, ConsentSubmission, CreateFlowRequest, FlowSubmission } from './types';

/** Subscribes to the outcome before it sends the request, so that a fast response isn't missed. */
function* request(action: Action<unknown>, outcomes: string[]) {
  const outcome: Task = yield fork(function* () {
    yield take(outcomes);
  });
  yield put(action);
  yield join(outcome);
}

const COUNTRY_FIELDS: unknown[] = [FieldName.PHONE_NUMBER, FieldName.ADDRESS];

/** Fetches what the flow needs, concurrently; returns when every request has settled. */
export function* handlePrepareFlows({ provider, config }: CreateFlowRequest) {
  const { authentication, partitions }: RootState = yield select();
  // These flows send the stored consent answers, which may be the previous user's.
  if (config.withProviderFields) yield put(AuthenticationActions.updateConsentValues([]));
  // Stored before the first wait: the consent pop-up may open in the same tick.
  if (config.consentFields?.length) {
    yield put(AuthenticationActions.fetchConsentLabelsSuccess({ fields: config.consentFields }));
  }

  const needsCountries =
    config.withProviderFields &&
    provider.fields?.some(field => COUNTRY_FIELDS.includes(field?.fieldName));
  if (needsCountries && !authentication.countries.data.length) {
    yield fork(request, AuthenticationActions.fetchCountryListRequest(), [
      Types.FETCH_COUNTRY_LIST_SUCCESS,
      Types.FETCH_COUNTRY_LIST_FAILURE,
    ]);
  }
  if (config.withConsent && !config.consentFields?.length) {
    yield fork(request, AuthenticationActions.fetchConsentLabelsRequest(), [
      Types.FETCH_CONSENT_LABELS_SUCCESS,
      Types.FETCH_CONSENT_LABELS_FAILURE,
    ]);
  }
  if (
    config.withPartitionsSteps &&
    !partitions.data.length &&
    !partitions.pagingResponse.lastSeen
  ) {
    yield fork(
      request,
      PartitionsActions.fetchPartitionsRequest({ useAuth: config.guestsAllowed }),
      [PartitionsActionTypes.FETCH_SUCCESS, PartitionsActionTypes.FETCH_FAILURE],
    );
  }
}

export function* handleCreateFlow({ payload }: Required<Action<CreateFlowRequest>>) {
  yield call(handlePrepareFlows, payload);
  const state: RootState = yield select();
  yield put(
    AuthenticationActions.createFlowSuccess({ [payload.flowId]: buildFlow(state, payload) }),
  );
}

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
    // First: phone numbers need the calling codes even if the request fails.
    yield retry(3, 1000, loadCountries);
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
  watchEvery(Types.CREATE_FLOW, handleCreateFlow),
  watchEvery(Types.FETCH_CONSENT_LABELS_REQUEST, handleFetchConsentLabels),
  watchEvery(Types.FETCH_COUNTRY_LIST_REQUEST, handleFetchCountryList),
  watchEvery(Types.FETCH_PROVIDERS_REQUEST, handleFetchProviders),
  watchEvery(Types.SUBMIT, handleSubmit),
  watchEvery(Types.CONSENT_SUBMIT, handleConsentSubmit),
];
