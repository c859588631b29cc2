/*
 * Stores seasons by id, with one set of loading and error flags for the whole slice. Success
 * actions merge the payload through `normalize`; requests and failures leave the loaded seasons as
 * they are. A favourite changes a single episode after the API has confirmed it.
 */
import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { SeasonActions } from './actions';
import { SeasonActionTypes } from './actions';
import { SeasonTransformers } from './transformers';
import type { SeasonFavourite, SeasonState } from './types';

export const seasonInitialState: SeasonState = {
  isFetching: false,
  isFetchingNext: false,
  error: false,
  data: {},
  ids: [],
};

/**
 * Spread into the fetch transitions so that a flag from an earlier one can't linger; requests and
 * failures then set their own.
 */
const idle = { isFetching: false, isFetchingNext: false, error: false };

function withFavourite(state: SeasonState, payload: SeasonFavourite): SeasonState {
  const { id, favourite, collectionId } = payload;
  const season = state.data[collectionId];
  const changed = season?.episodes.find(episode => episode.id === id);
  // Returning the same object for an unknown season or episode spares subscribers a change.
  if (!season || !changed) return state;
  const episodes = season.episodes.map(episode =>
    episode === changed ? { ...episode, favourite } : episode,
  );
  return { ...state, data: { ...state.data, [collectionId]: { ...season, episodes } } };
}

export function seasonReducer(
  state: SeasonState = seasonInitialState,
  action: AppAction,
): SeasonState {
  const { type, payload } = action as ActionOf<typeof SeasonActions>;
  switch (type) {
    case SeasonActionTypes.EMPTY:
      return seasonInitialState;
    case SeasonActionTypes.FETCH_REQUEST:
      return { ...state, ...idle, isFetching: true };
    case SeasonActionTypes.FETCH_NEXT_REQUEST:
      return { ...state, ...idle, isFetchingNext: true };
    case SeasonActionTypes.FETCH_SUCCESS:
      return { ...state, ...SeasonTransformers.normalize(payload, state), ...idle };
    case SeasonActionTypes.FETCH_NEXT_SUCCESS:
      return { ...state, ...SeasonTransformers.normalize(payload, state, true), ...idle };
    case SeasonActionTypes.FETCH_FAILURE:
      return { ...state, ...idle, error: true };
    case SeasonActionTypes.FAVOURITE_SEASON_SUCCESS:
      return withFavourite(state, payload);
    // Favourite requests and failures end here, so no episode is marked ahead of the API's answer.
    default:
      return state;
  }
}
