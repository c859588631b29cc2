import { createAction } from '#/base/createAction';
import type { UpcomingPage, UpcomingQuery } from './types';

export const UpcomingActionTypes = {
  FETCH_REQUEST: '[Upcoming] FETCH_REQUEST',
  FETCH_SUCCESS: '[Upcoming] FETCH_SUCCESS',
  FETCH_FAILURE: '[Upcoming] FETCH_FAILURE',
  FETCH_NEXT_PAGE_REQUEST: '[Upcoming] FETCH_NEXT_PAGE_REQUEST',
  FETCH_NEXT_PAGE_SUCCESS: '[Upcoming] FETCH_NEXT_PAGE_SUCCESS',
  EMPTY_UPCOMING_EVENTS: '[Upcoming] EMPTY_UPCOMING_EVENTS',
} as const;

export const UpcomingActions = {
  fetchRequest: (query: UpcomingQuery) => createAction(UpcomingActionTypes.FETCH_REQUEST, query),
  fetchSuccess: (page: UpcomingPage) => createAction(UpcomingActionTypes.FETCH_SUCCESS, page),
  fetchFailure: () => createAction(UpcomingActionTypes.FETCH_FAILURE),
  fetchNextPageRequest: (query: UpcomingQuery) =>
    createAction(UpcomingActionTypes.FETCH_NEXT_PAGE_REQUEST, query),
  fetchNextPageSuccess: (page: UpcomingPage) =>
    createAction(UpcomingActionTypes.FETCH_NEXT_PAGE_SUCCESS, page),
  emptyUpcomingEvents: () => createAction(UpcomingActionTypes.EMPTY_UPCOMING_EVENTS),
};
