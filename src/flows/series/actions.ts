import { createAction } from '#/base/createAction';
import type { NextSeriesRequest, Series, SeriesPageView, SeriesRequest } from './types';

export const SeriesActionTypes = {
  EMPTY: '[Series] EMPTY',
  FETCH_REQUEST: '[Series] FETCH_REQUEST',
  FETCH_SUCCESS: '[Series] FETCH_SUCCESS',
  FETCH_FAILURE: '[Series] FETCH_FAILURE',
  FETCH_NEXT_REQUEST: '[Series] FETCH_NEXT_REQUEST',
  FETCH_NEXT_SUCCESS: '[Series] FETCH_NEXT_SUCCESS',
  SET_VIEW: '[Series] SET_VIEW',
} as const;

export const SeriesActions = {
  empty: () => createAction(SeriesActionTypes.EMPTY),
  fetchRequest: (request: SeriesRequest) => createAction(SeriesActionTypes.FETCH_REQUEST, request),
  fetchSuccess: (series: Series) => createAction(SeriesActionTypes.FETCH_SUCCESS, series),
  fetchFailure: () => createAction(SeriesActionTypes.FETCH_FAILURE),
  fetchNextRequest: (request: NextSeriesRequest) =>
    createAction(SeriesActionTypes.FETCH_NEXT_REQUEST, request),
  fetchNextSuccess: (series: Series) => createAction(SeriesActionTypes.FETCH_NEXT_SUCCESS, series),
  setSeriesView: (view: SeriesPageView) => createAction(SeriesActionTypes.SET_VIEW, view),
};
