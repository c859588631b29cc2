import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import { transformV2PaginationToV4 } from '#/content/transformers/transformV2PaginationToV4';
import { union } from '#/lib/arrays';
import { toContentKeys } from '../toContentKeys';
import type { UpcomingActions } from './actions';
import { UpcomingActionTypes } from './actions';
import type { UpcomingPage, UpcomingState } from './types';

export const upcomingInitialState: UpcomingState = {
  error: false,
  ids: [],
  isFetching: true,
  paging: { lastSeen: null, moreDataAvailable: false, page: 0 },
};

const withPage = (state: UpcomingState, page: UpcomingPage, ids: string[]): UpcomingState => ({
  ...state,
  error: false,
  ids,
  isFetching: false,
  paging: transformV2PaginationToV4(page),
});

export function upcomingReducer(
  state: UpcomingState = upcomingInitialState,
  action: AppAction,
): UpcomingState {
  const { type, payload } = action as ActionOf<typeof UpcomingActions>;
  switch (type) {
    case UpcomingActionTypes.FETCH_REQUEST:
    case UpcomingActionTypes.FETCH_NEXT_PAGE_REQUEST:
      return { ...state, isFetching: true };
    case UpcomingActionTypes.FETCH_SUCCESS: {
      const page = payload;
      return withPage(state, page, toContentKeys(page.events));
    }
    case UpcomingActionTypes.FETCH_NEXT_PAGE_SUCCESS: {
      const page = payload;
      return withPage(state, page, union(state.ids, toContentKeys(page.events)));
    }
    case UpcomingActionTypes.FETCH_FAILURE:
      return { ...state, error: true, isFetching: false };
    case UpcomingActionTypes.EMPTY_UPCOMING_EVENTS:
      return upcomingInitialState;
    default:
      return state;
  }
}
