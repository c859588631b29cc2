import { createSelector } from 'reselect';
import type { RootState } from '#/base/store';
import type { ContentId } from '#/content/types';
import type { Series, SeriesState } from './types';

const getState = (state: RootState): SeriesState => state.series;

const recordsOf = ({ ids, data }: SeriesState): Series[] => ids.flatMap(id => data[id] ?? []);

const getSeriesById = (state: RootState, id?: ContentId): Series | undefined =>
  id === undefined ? undefined : getState(state).data[id];

export const SeriesSelectors = {
  getState,
  getData: (state: RootState) => recordsOf(getState(state)),
  getSeriesById,
  makeGetState: () => getState,
  makeGetData: () => createSelector([getState], recordsOf),
  makeGetSeriesById: () => getSeriesById,
};
