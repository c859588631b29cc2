/*
 * Defines the messages for loading a season page by page and for marking its episodes as
 * favourites. First and next pages have separate request and success actions, so that the reducer
 * can set the right loading flag and tell `normalize` which page it has, but they share one
 * failure.
 */
import { createAction } from '#/base/createAction';
import type { ContentId } from '#/content/types';
import type { NextSeasonRequest, Season, SeasonFavourite, SeasonRequest } from './types';

export const SeasonActionTypes = {
  EMPTY: '[Season] EMPTY',
  FETCH_REQUEST: '[Season] FETCH_REQUEST',
  FETCH_NEXT_REQUEST: '[Season] FETCH_NEXT_REQUEST',
  FETCH_SUCCESS: '[Season] FETCH_SUCCESS',
  FETCH_NEXT_SUCCESS: '[Season] FETCH_NEXT_SUCCESS',
  FETCH_FAILURE: '[Season] FETCH_FAILURE',
  FAVOURITE_SEASON_SUCCESS: '[Season] FAVOURITE_SUCCESS',
  FAVOURITE_SEASON_FAILURE: '[Season] FAVOURITE_FAILURE',
  FAVOURITE_SEASON_REQUEST: '[Season] FAVOURITE_REQUEST',
} as const;

export const SeasonActions = {
  empty: () => createAction(SeasonActionTypes.EMPTY),
  fetchRequest: (request: SeasonRequest) => createAction(SeasonActionTypes.FETCH_REQUEST, request),
  fetchNextRequest: (request: NextSeasonRequest) =>
    createAction(SeasonActionTypes.FETCH_NEXT_REQUEST, request),
  fetchSuccess: (season: Season) => createAction(SeasonActionTypes.FETCH_SUCCESS, season),
  fetchNextSuccess: (season: Season) => createAction(SeasonActionTypes.FETCH_NEXT_SUCCESS, season),
  fetchFailure: () => createAction(SeasonActionTypes.FETCH_FAILURE),
  // `id` is the episode and `collectionId` the season that holds it.
  favouriteRequest: (favourite: SeasonFavourite) =>
    createAction(SeasonActionTypes.FAVOURITE_SEASON_REQUEST, favourite),
  favouriteSuccess: (favourite: SeasonFavourite) =>
    createAction(SeasonActionTypes.FAVOURITE_SEASON_SUCCESS, favourite),
  // Changes nothing in the slice; the saga also adds the enumerable fields of the thrown error.
  favouriteFailure: (failure: { id: ContentId }) =>
    createAction(SeasonActionTypes.FAVOURITE_SEASON_FAILURE, failure),
};
