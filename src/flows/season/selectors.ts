import { createSelector } from 'reselect';
import type { RootState } from '#/base/store';
import type { ContentId } from '#/content/types';
import type { Season, SeasonState } from './types';

const getState = (state: RootState): SeasonState => state.season;

const recordsOf = ({ ids, data }: SeasonState): Season[] => ids.flatMap(id => data[id] ?? []);

const getSeasonById = (state: RootState, id?: ContentId): Season | undefined =>
  id === undefined ? undefined : getState(state).data[id];

export const SeasonSelectors = {
  getState,
  getData: (state: RootState) => recordsOf(getState(state)),
  getSeasonById,
  makeGetState: () => getState,
  makeGetData: () => createSelector([getState], recordsOf),
  makeGetSeasonById: () => getSeasonById,
};
