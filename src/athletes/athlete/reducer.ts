import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { AthletePage, SelectedAthlete } from '../types';
import { type AthleteActions, AthleteActionTypes } from './actions';
import { AthleteTransformers } from './transformers';
import type { AthleteState } from './types';

export const athleteInitialState: AthleteState = {
  canFetchMore: false,
  data: {},
  error: false,
  hasAthleteError: false,
  ids: [],
  isFetching: false,
  isFetchingAthlete: false,
  isFetchingNext: false,
  isFetchingNextVideos: false,
  isFetchingVideos: false,
  lastSeen: 0,
  selectedAthlete: {},
};

const withPage = (state: AthleteState, page: AthletePage, isNextPage: boolean): AthleteState => ({
  ...state,
  ...AthleteTransformers.normalizeData(state, page.fighters, isNextPage),
  canFetchMore: page.pagingResponse?.moreDataAvailable,
  lastSeen: page.pagingResponse?.lastSeen,
  error: false,
});

const withSelected = (state: AthleteState, selectedAthlete: SelectedAthlete): AthleteState => ({
  ...state,
  selectedAthlete,
  isFetchingAthlete: false,
  // The action cancels a request for more of the previous athlete's videos.
  isFetchingNextVideos: false,
  hasAthleteError: false,
});

export function athleteReducer(
  state: AthleteState = athleteInitialState,
  action: AppAction,
): AthleteState {
  const { type, payload } = action as ActionOf<typeof AthleteActions>;
  const { selectedAthlete } = state;
  switch (type) {
    case AthleteActionTypes.FETCH_REQUEST:
      return { ...state, isFetching: true, error: false };
    case AthleteActionTypes.FETCH_BY_ID_REQUEST:
      return { ...state, isFetchingAthlete: true, hasAthleteError: false };
    case AthleteActionTypes.FETCH_SUCCESS:
      return { ...withPage(state, payload, false), isFetching: false };
    case AthleteActionTypes.FETCH_NEXT_PAGE_REQUEST:
      return { ...state, isFetchingNext: true, error: false };
    case AthleteActionTypes.FETCH_NEXT_PAGE_SUCCESS:
      return { ...withPage(state, payload, true), isFetchingNext: false };
    case AthleteActionTypes.FETCH_BY_ID_SUCCESS:
      return withSelected(state, AthleteTransformers.normalizeSingleData(payload));
    case AthleteActionTypes.RESTORE:
      return withSelected(state, payload);
    case AthleteActionTypes.FETCH_VIDEOS_SUCCESS:
      return {
        ...state,
        selectedAthlete: { ...selectedAthlete, videos: payload },
        isFetchingAthlete: false,
        isFetchingVideos: false,
        hasAthleteError: false,
      };
    case AthleteActionTypes.FETCH_NEXT_VIDEOS_REQUEST:
      return { ...state, isFetchingNextVideos: true, hasAthleteError: false };
    case AthleteActionTypes.FETCH_NEXT_VIDEOS_SUCCESS: {
      const earlier = selectedAthlete.videos?.contentItems ?? [];
      const videos = { ...payload, contentItems: [...earlier, ...(payload.contentItems ?? [])] };
      return {
        ...state,
        selectedAthlete: { ...selectedAthlete, videos },
        isFetchingNextVideos: false,
        hasAthleteError: false,
      };
    }
    case AthleteActionTypes.FETCH_FAILURE:
      return { ...state, error: true, isFetching: false, isFetchingNext: false };
    case AthleteActionTypes.FETCH_BY_ID_FAILURE:
      return {
        ...state,
        hasAthleteError: true,
        isFetchingAthlete: false,
        isFetchingNextVideos: false,
      };
    case AthleteActionTypes.EMPTY:
      return athleteInitialState;
    default:
      return state;
  }
}
