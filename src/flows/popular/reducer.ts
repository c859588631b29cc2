/*
 * Keeps the content keys, paging and flags of the two popular rows, but not the items themselves.
 * First-page actions and failures change both rows, while next-page actions change the row that
 * `bucketId` names. Each change copies the rows it touches, which lets both start from one shared
 * initial object.
 */
import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import { transformV2PaginationToV4 } from '#/content/transformers/transformV2PaginationToV4';
import { toContentKeys } from '../toContentKeys';
import type { PopularActions } from './actions';
import { PopularActionTypes } from './actions';
import {
  hasPopularEvents,
  type PopularPage,
  type PopularRowState,
  type PopularState,
  type PopularTypes,
} from './types';

/**
 * `isFetching` starts as true, so that a row with no ids reads as loading, not as empty, before
 * the first request.
 */
const rowInitialState: PopularRowState = {
  error: false,
  ids: [],
  isFetching: true,
  isFetchingNext: false,
  paging: { lastSeen: null, moreDataAvailable: false, page: 0 },
};

export const popularInitialState: PopularState = {
  popularEvents: rowInitialState,
  popularVods: rowInitialState,
};

const keysOf = (page: PopularPage) =>
  toContentKeys(hasPopularEvents(page) ? page.events : page.vods);

const inBothRows = (state: PopularState, change: Partial<PopularRowState>): PopularState => ({
  popularEvents: { ...state.popularEvents, ...change },
  popularVods: { ...state.popularVods, ...change },
});

/**
 * An unknown `row` returns the same state object instead of adding a key to the slice.
 */
const inRow = (
  state: PopularState,
  row: PopularTypes,
  change: Partial<PopularRowState>,
): PopularState => (state[row] ? { ...state, [row]: { ...state[row], ...change } } : state);

/** If the response has no page for the row, it keeps its items and stops loading. */
const withFirstPage = (row: PopularRowState, page?: PopularPage): PopularRowState => ({
  ...row,
  ...(page && { ids: keysOf(page), paging: transformV2PaginationToV4(page) }),
  error: false,
  isFetching: false,
});

export function popularReducer(
  state: PopularState = popularInitialState,
  action: AppAction,
): PopularState {
  const { type, payload } = action as ActionOf<typeof PopularActions>;
  switch (type) {
    case PopularActionTypes.FETCH_REQUEST:
      return inBothRows(state, { isFetching: true });
    case PopularActionTypes.FETCH_SUCCESS: {
      const response = payload;
      return {
        popularEvents: withFirstPage(state.popularEvents, response.popularEvents),
        popularVods: withFirstPage(state.popularVods, response.popularVods),
      };
    }
    case PopularActionTypes.FETCH_FAILURE:
      // Clears both loading flags, because the failure may come from a first-page or a next-page
      // request.
      return inBothRows(state, { error: true, isFetching: false, isFetchingNext: false });
    case PopularActionTypes.FETCH_NEXT_PAGE_REQUEST: {
      const { bucketId } = payload;
      return inRow(state, bucketId, { isFetchingNext: true });
    }
    case PopularActionTypes.FETCH_NEXT_PAGE_SUCCESS: {
      const page = payload;
      // These arguments are evaluated before `inRow` checks the row, so `?.` and `?? []` are
      // needed to keep an unknown `bucketId` from throwing.
      return inRow(state, page.bucketId, {
        error: false,
        ids: [...(state[page.bucketId]?.ids ?? []), ...keysOf(page)],
        isFetchingNext: false,
        paging: transformV2PaginationToV4(page),
      });
    }
    default:
      return state;
  }
}
