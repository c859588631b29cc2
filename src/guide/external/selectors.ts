import { createSelector } from 'reselect';
import type { RootState } from '#/base/store';
import type { ExternalEPGState } from './types';

const getState = (state: RootState): ExternalEPGState => state.externalEPG;

export const ExternalEPGSelectors = {
  getState,
  getData: createSelector(
    [(state: RootState) => getState(state).ids, (state: RootState) => getState(state).data],
    (ids, data) => ids.flatMap(id => data[id] ?? []),
  ),
};
