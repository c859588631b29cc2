/*
 * Defines the messages that drive the live event list and its total. Requests and the add and
 * remove messages are picked up by the sagas, which answer with the success, failure, count, added
 * and removed actions that the reducer applies.
 */
import { createAction } from '#/base/createAction';
import type { ContentId } from '#/content/types';
import type { LiveEventChange, LiveEventMessage, LiveEventPage, LiveEventQuery } from './types';

/**
 * The literal types let the reducer infer each payload from the action's type.
 */
export const LiveEventActionTypes = {
  FETCH_REQUEST: '[LiveEvent] FETCH_REQUEST',
  FETCH_SUCCESS: '[LiveEvent] FETCH_SUCCESS',
  FETCH_FAILURE: '[LiveEvent] FETCH_FAILURE',
  FETCH_NEXT_PAGE_REQUEST: '[LiveEvent] FETCH_NEXT_PAGE_REQUEST',
  FETCH_NEXT_PAGE_SUCCESS: '[LiveEvent] FETCH_NEXT_PAGE_SUCCESS',
  SET_COUNT: '[LiveEvent] SET_COUNT',
  INCREMENT_COUNT: '[LiveEvent] INCREMENT_COUNT',
  DECREMENT_COUNT: '[LiveEvent] DECREMENT_COUNT',
  ADD_EVENT: '[LiveEvent] ADD_EVENT',
  ADDED_EVENT: '[LiveEvent] ADDED_EVENT',
  REMOVE_EVENT: '[LiveEvent] REMOVE_EVENT',
  REMOVED_EVENT: '[LiveEvent] REMOVED_EVENT',
} as const;

export const LiveEventActions = {
  fetchRequest: (query: LiveEventQuery) => createAction(LiveEventActionTypes.FETCH_REQUEST, query),
  fetchSuccess: (page: LiveEventPage) => createAction(LiveEventActionTypes.FETCH_SUCCESS, page),
  // Serves first and next pages alike.
  fetchFailure: () => createAction(LiveEventActionTypes.FETCH_FAILURE),
  fetchNextPageRequest: (query: LiveEventQuery) =>
    createAction(LiveEventActionTypes.FETCH_NEXT_PAGE_REQUEST, query),
  fetchNextPageSuccess: (page: LiveEventPage) =>
    createAction(LiveEventActionTypes.FETCH_NEXT_PAGE_SUCCESS, page),
  // Replaces the total outright; the init thunk sends it with the start-up count.
  setCount: (count: number) => createAction(LiveEventActionTypes.SET_COUNT, count),
  incrementCount: () => createAction(LiveEventActionTypes.INCREMENT_COUNT),
  decrementCount: () => createAction(LiveEventActionTypes.DECREMENT_COUNT),
  // Asks for a change: the saga decides whether the count and the list are affected.
  addEvent: (change: LiveEventChange) => createAction(LiveEventActionTypes.ADD_EVENT, change),
  // Changes the list but not the count.
  addedEvent: (content: LiveEventMessage) =>
    createAction(LiveEventActionTypes.ADDED_EVENT, content),
  removeEvent: (change: LiveEventChange) => createAction(LiveEventActionTypes.REMOVE_EVENT, change),
  // Takes just the id, as the reducer needs no more to find the entry.
  removedEvent: (id: ContentId) => createAction(LiveEventActionTypes.REMOVED_EVENT, id),
};
