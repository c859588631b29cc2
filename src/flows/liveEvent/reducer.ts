/*
 * Keeps the live events as an ordered list of content keys, plus the total, paging and loading
 * flags. A first page replaces the list and a next page extends it, while live messages adjust the
 * list and the total through separate actions. The total can therefore differ from the list's
 * length.
 */
import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import { transformV2PaginationToV4 } from '#/content/transformers/transformV2PaginationToV4';
import type { ContentId } from '#/content/types';
import { EContentType } from '#/content/vocabulary';
import { union } from '#/lib/arrays';
import { toContentKeys } from '../toContentKeys';
import type { LiveEventActions } from './actions';
import { LiveEventActionTypes } from './actions';
import type { LiveEventPage, LiveEventState } from './types';

/**
 * Starts as fetching, so that the time before the first request looks like loading and not like an
 * empty list.
 */
export const liveEventInitialState: LiveEventState = {
  error: false,
  ids: [],
  isFetching: true,
  isFetchingNext: false,
  totalResults: 0,
  paging: { lastSeen: null, moreDataAvailable: false },
};

/** Live messages only refer to items of type LIVE. */
export const liveEventKey = (id?: ContentId) => `${EContentType.LIVE}.${id}`;

/**
 * Shared by both page results. Success clears an earlier error and takes the server's total over
 * any local counting.
 */
const withPage = (state: LiveEventState, page: LiveEventPage, ids: string[]): LiveEventState => ({
  ...state,
  error: false,
  ids,
  isFetching: false,
  isFetchingNext: false,
  totalResults: page.totalResults,
  paging: transformV2PaginationToV4(page),
});

export function liveEventReducer(
  state: LiveEventState = liveEventInitialState,
  action: AppAction,
): LiveEventState {
  // The cast ties payload to type within the switch; other slices' actions reach the default case
  // and return the same state.
  const { type, payload } = action as ActionOf<typeof LiveEventActions>;
  switch (type) {
    case LiveEventActionTypes.FETCH_REQUEST:
      // The saga cancels a pending next page on this action, and that page would never reset its
      // own flag. The old list stays until the answer arrives.
      return { ...state, isFetching: true, isFetchingNext: false };
    case LiveEventActionTypes.FETCH_SUCCESS: {
      const page = payload;
      return withPage(state, page, toContentKeys(page.events));
    }
    case LiveEventActionTypes.FETCH_NEXT_PAGE_REQUEST:
      return { ...state, isFetchingNext: true };
    case LiveEventActionTypes.FETCH_NEXT_PAGE_SUCCESS: {
      const page = payload;
      // Pages can overlap: events 1 and 2 followed by 2 and 3 give 1, 2, 3.
      return withPage(state, page, union(state.ids, toContentKeys(page.events)));
    }
    case LiveEventActionTypes.FETCH_FAILURE:
      // The list, total and paging survive a failure.
      return { ...state, error: true, isFetching: false, isFetchingNext: false };
    case LiveEventActionTypes.SET_COUNT:
      return { ...state, totalResults: payload };
    case LiveEventActionTypes.INCREMENT_COUNT:
      return { ...state, totalResults: state.totalResults + 1 };
    case LiveEventActionTypes.DECREMENT_COUNT:
      return { ...state, totalResults: state.totalResults - 1 };
    case LiveEventActionTypes.ADDED_EVENT:
      return { ...state, ids: [...state.ids, liveEventKey(payload.id)] };
    case LiveEventActionTypes.REMOVED_EVENT: {
      // The list holds keys such as "LIVE.7", so the bare id has to be converted before comparing.
      const key = liveEventKey(payload);
      return { ...state, ids: state.ids.filter(id => id !== key) };
    }
    default:
      return state;
  }
}
