import { all, call, put } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { restartOn, watchEvery, watchLatest } from '#/base/watchers';
import { LegacySearchActions, LegacySearchActionTypes as Types } from './actions';
import { legacySearchapi } from './api';
import { DEFAULT_FILTER, getFiltersFromPayload } from './payloads';
import { SearchTransformer } from './transformers';
import type { NextPageRequest, SearchRequest, SearchResponse } from './types';

export function* handleFetchSearchRequest({ payload }: Required<Action<SearchRequest>>) {
  const { query, locale, facets = [], facetFilters = [] } = payload;
  const filters = getFiltersFromPayload(payload);
  try {
    const responses: SearchResponse[] = yield all(
      filters.map(({ content }) =>
        call(legacySearchapi.getSearch, { query, filters: content, facets, facetFilters }),
      ),
    );
    const labels = filters.map(({ label }) => label);
    const found = SearchTransformer.normalizeResponses(responses, labels, query, locale);
    yield put(LegacySearchActions.fetchSearchSuccess(found));
  } catch {
    yield put(LegacySearchActions.fetchSearchFailure(query));
  }
}

export function* handleFetchSearchNextPageRequest({ payload }: Required<Action<NextPageRequest>>) {
  const { query, locale, page, filter = DEFAULT_FILTER, facets = [], facetFilters = [] } = payload;
  try {
    const params = { query, filters: filter.content, facets, facetFilters, page };
    const response: SearchResponse = yield call(legacySearchapi.getSearch, params);
    const result = SearchTransformer.normalizeResponse(response, filter.label);
    const data = SearchTransformer.normalizeData(response, locale);
    yield put(LegacySearchActions.fetchSearchNextPageSuccess({ result, data }));
  } catch {
    yield put(LegacySearchActions.fetchSearchFailure(query));
  }
}

/** A new search cancels all older requests, including their next pages. */
export const searchSagas = [
  watchLatest(Types.FETCH_SEARCH_REQUEST, handleFetchSearchRequest),
  restartOn(
    [Types.FETCH_SEARCH_REQUEST],
    watchEvery(Types.FETCH_SEARCH_NEXT_PAGE_REQUEST, handleFetchSearchNextPageRequest),
  ),
];
