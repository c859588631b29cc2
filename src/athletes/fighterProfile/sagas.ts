import { call, put } from 'redux-saga/effects';
import { LoggerService } from '#/base/logging/LoggerService';
import { type SagaAction, watchLatest } from '#/base/watchers';
import type { FighterProfile } from '../types';
import { FighterProfileActions, FighterProfileActionTypes } from './actions';
import { FighterProfileApi } from './api';

export function* handleFighterProfileFetchRequest({
  payload: { fighterId1, fighterId2, withExternalIds },
}: SagaAction<typeof FighterProfileActions.fetch>) {
  // A bout whose fighters haven't been announced has no ids.
  if (fighterId1 === undefined || fighterId2 === undefined) {
    yield put(FighterProfileActions.fetchSuccess());
    return;
  }
  try {
    const profiles: FighterProfile[] = yield call(
      FighterProfileApi.getProfiles,
      fighterId1,
      fighterId2,
      withExternalIds,
    );
    yield put(FighterProfileActions.fetchSuccess(profiles));
  } catch (error) {
    LoggerService.logError({ message: 'Failed to fetch fighter profiles', payload: error });
    yield put(FighterProfileActions.fetchFailure());
  }
}

export const fighterProfileSagas = [
  watchLatest(FighterProfileActionTypes.FETCH_REQUEST, handleFighterProfileFetchRequest),
];
