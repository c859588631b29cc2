import { call, put } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { watchEvery } from '#/base/watchers';
import type { HttpResult } from '#/realm/http/types';
import { NewsItemActions, NewsItemActionTypes } from './actions';
import { NewsItemApi } from './api';
import type { NewsArticle, NewsItemRequest } from './types';

export function* handleFetchNewsItemRequest({ payload }: Required<Action<NewsItemRequest>>) {
  try {
    const { parsedData }: HttpResult<NewsArticle> = yield call(NewsItemApi.get, payload);
    yield put(NewsItemActions.fetchSuccess({ content: parsedData }));
  } catch {
    yield put(NewsItemActions.fetchFailure());
  }
}

export const newsItemSagas = [
  watchEvery(NewsItemActionTypes.FETCH_REQUEST, handleFetchNewsItemRequest),
];
