import { call, put } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { lateImports } from '#/base/lateImports';
import { watchEvery } from '#/base/watchers';
import { PartitionsActions, PartitionsActionTypes } from './actions';
import { PartitionsApi } from './api';
import type { PartitionsResponse, PartitionsUpdateRequest } from './types';

export function* handleFetchPartitions({ payload }: Required<Action<{ useAuth?: boolean }>>) {
  try {
    const response: PartitionsResponse = yield call(PartitionsApi.getPartitions, payload);
    yield put(PartitionsActions.fetchPartitionsSuccess(response));
  } catch (error) {
    yield put(PartitionsActions.fetchPartitionsFailure(error));
  }
}

export function* handleUpdateUserPartitions({
  payload: { callback, ...update },
}: Required<Action<PartitionsUpdateRequest>>) {
  try {
    const response: { authorisationToken?: string } = yield call(
      PartitionsApi.updateUserPartitions,
      update,
    );
    yield put(PartitionsActions.updateUserPartitionsSuccess());
    // Keep the current token if the response has none: storing an undefined one would sign the user
    // out.
    if (response.authorisationToken) yield call(callback, response.authorisationToken);
  } catch (error) {
    yield put(PartitionsActions.updateUserPartitionsFailure(error));
    // Shown from here because the screen doesn't wait for the response and may be gone.
    lateImports.alerts.callErrorAlert(error, 'preferences');
  }
}

export const partitionsSagas = [
  watchEvery(PartitionsActionTypes.FETCH_REQUEST, handleFetchPartitions),
  watchEvery(PartitionsActionTypes.UPDATE_USER_PARTITIONS_REQUEST, handleUpdateUserPartitions),
];
