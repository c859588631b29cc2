import { createAction } from '#/base/createAction';
import type { ContentItemsResponse } from '#/content/requests';
import type { ContentId } from '#/content/types';
import type { AthletePage, AthleteQuery, FighterProfile, SelectedAthlete } from '../types';

export const AthleteActionTypes = {
  EMPTY: '[Athlete] EMPTY',
  FETCH_REQUEST: '[Athlete] FETCH_REQUEST',
  FETCH_SUCCESS: '[Athlete] FETCH_SUCCESS',
  FETCH_FAILURE: '[Athlete] FETCH_FAILURE',
  FETCH_NEXT_PAGE_REQUEST: '[Athlete] FETCH_NEXT_PAGE_REQUEST',
  FETCH_NEXT_PAGE_SUCCESS: '[Athlete] FETCH_NEXT_PAGE_SUCCESS',
  FETCH_BY_ID_REQUEST: '[Athlete] FETCH_BY_ID_REQUEST',
  FETCH_BY_ID_SUCCESS: '[Athlete] FETCH_BY_ID_SUCCESS',
  FETCH_BY_ID_FAILURE: '[Athlete] FETCH_BY_ID_FAILURE',
  FETCH_VIDEOS_SUCCESS: '[Athlete] FETCH_VIDEOS_SUCCESS',
  FETCH_NEXT_VIDEOS_REQUEST: '[Athlete] FETCH_NEXT_VIDEOS_REQUEST',
  FETCH_NEXT_VIDEOS_SUCCESS: '[Athlete] FETCH_NEXT_VIDEOS_SUCCESS',
  RESTORE: '[Athlete] RESTORE',
} as const;

export const AthleteActions = {
  empty: () => createAction(AthleteActionTypes.EMPTY),
  /** `count` is the length that a list had before it is fetched again. */
  fetchRequest: (query: AthleteQuery, count = 0) =>
    createAction(AthleteActionTypes.FETCH_REQUEST, { count, query }),
  fetchSuccess: (page: AthletePage) => createAction(AthleteActionTypes.FETCH_SUCCESS, page),
  fetchFailure: () => createAction(AthleteActionTypes.FETCH_FAILURE),
  fetchNextPageRequest: (query: AthleteQuery) =>
    createAction(AthleteActionTypes.FETCH_NEXT_PAGE_REQUEST, query),
  fetchNextPageSuccess: (page: AthletePage) =>
    createAction(AthleteActionTypes.FETCH_NEXT_PAGE_SUCCESS, page),
  fetchByIdRequest: (ids: { id: ContentId; externalId?: ContentId }) =>
    createAction(AthleteActionTypes.FETCH_BY_ID_REQUEST, ids),
  fetchByIdSuccess: (profile: FighterProfile) =>
    createAction(AthleteActionTypes.FETCH_BY_ID_SUCCESS, profile),
  /** Also of a request for more videos. */
  fetchByIdFailure: () => createAction(AthleteActionTypes.FETCH_BY_ID_FAILURE),
  fetchVideosSuccess: (page: ContentItemsResponse) =>
    createAction(AthleteActionTypes.FETCH_VIDEOS_SUCCESS, page),
  fetchNextVideosRequest: (request: { id: ContentId; lastSeen: ContentId }) =>
    createAction(AthleteActionTypes.FETCH_NEXT_VIDEOS_REQUEST, request),
  fetchNextVideosSuccess: (page: ContentItemsResponse) =>
    createAction(AthleteActionTypes.FETCH_NEXT_VIDEOS_SUCCESS, page),
  /** Puts back an athlete whom another screen replaced. */
  restore: (athlete: SelectedAthlete) => createAction(AthleteActionTypes.RESTORE, athlete),
};
