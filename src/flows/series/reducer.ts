import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { SeriesActions } from './actions';
import { SeriesActionTypes } from './actions';
import { SeriesTransformers } from './transformers';
import type { SeriesState } from './types';

export const seriesInitialState: SeriesState = {
  error: false,
  isFetching: false,
  isFetchingNext: false,
  data: {},
  ids: [],
};

const idle = { error: false, isFetching: false, isFetchingNext: false };

export function seriesReducer(
  state: SeriesState = seriesInitialState,
  action: AppAction,
): SeriesState {
  const { type, payload } = action as ActionOf<typeof SeriesActions>;
  switch (type) {
    case SeriesActionTypes.EMPTY:
      return seriesInitialState;
    case SeriesActionTypes.FETCH_REQUEST:
      return { ...state, ...idle, isFetching: true };
    case SeriesActionTypes.FETCH_NEXT_REQUEST:
      return { ...state, ...idle, isFetchingNext: true };
    case SeriesActionTypes.FETCH_SUCCESS:
      return { ...state, ...SeriesTransformers.normalize(payload, state), ...idle };
    case SeriesActionTypes.FETCH_NEXT_SUCCESS:
      return { ...state, ...SeriesTransformers.normalize(payload, state, true), ...idle };
    case SeriesActionTypes.FETCH_FAILURE:
      return { ...state, ...idle, error: true };
    default:
      return state;
  }
}
