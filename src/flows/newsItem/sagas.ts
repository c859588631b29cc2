import { call, put } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { watchLatest } from '#/base/watchers';
import type { HttpResult } from '#/realm/http/types';
import { NewsItemActions, NewsItemActionTypes } from './actions';
import { NewsItemApi } from './api';
import type { NewsArticle, NewsItemRequest } from './types';

export function* handleFetchNewsItemRequest({ payload }: Required<Action<NewsItemRequest>>) {
  try {
    const { parsedData }: HttpResult<NewsArticle> = yield call(NewsItemApi.get, payload);
    // The id tells each open screen whether the article is its own; the API may omit it.
    const content = { ...parsedData, id: payload.itemId };
    yield put(NewsItemActions.fetchSuccess({ content }));
  } catch {
    yield put(NewsItemActions.fetchFailure());
  }
}

export const newsItemSagas = [
  // A late response for an article that the user has left must not replace the current one.
  watchLatest(NewsItemActionTypes.FETCH_REQUEST, handleFetchNewsItemRequest),
];
