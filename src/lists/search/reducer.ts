import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import { union } from '#/lib/arrays';
import { type LegacySearchActions, LegacySearchActionTypes as Types } from './actions';
import { getFiltersFromPayload } from './payloads';
import type { SearchResult, SearchState } from './types';

const idle = { error: false, isFetching: false, isFetchingNext: false };

export const searchInitialState: SearchState = { ...idle, query: '', filters: [], results: [] };

const appendPage = (results: SearchResult[], { label, data }: SearchResult): SearchResult[] =>
  results.map(result =>
    result.label === label
      ? { label, data: { ids: union(result.data.ids, data.ids), paging: data.paging } }
      : result,
  );

/** The current search of the hosted index. Its items are in the content store. */
export function searchReducer(
  state: SearchState = searchInitialState,
  action: AppAction,
): SearchState {
  const { type, payload } = action as ActionOf<typeof LegacySearchActions>;
  switch (type) {
    case Types.FETCH_SEARCH_REQUEST: {
      const filters = getFiltersFromPayload(payload);
      return { ...state, ...idle, isFetching: true, query: payload.query, filters };
    }
    case Types.FETCH_SEARCH_SUCCESS:
      return { ...state, ...idle, query: payload.query, results: payload.results };
    case Types.FETCH_SEARCH_FAILURE: {
      // After a failed first page, the stored rows belong to the previous query.
      const results = state.isFetching ? [] : state.results;
      return { ...state, ...idle, error: true, query: payload, results };
    }
    case Types.FETCH_SEARCH_NEXT_PAGE_REQUEST:
      return { ...state, error: false, isFetchingNext: true };
    case Types.FETCH_SEARCH_NEXT_PAGE_SUCCESS: {
      const results = appendPage(state.results, payload.result);
      return { ...state, error: false, isFetchingNext: false, results };
    }
    default:
      return state;
  }
}
