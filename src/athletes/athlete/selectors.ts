import { createSelector } from 'reselect';
import type { RootState } from '#/base/store';

const getState = (state: RootState) => state.athlete;
const getSelectedAthleteState = (state: RootState) => state.athlete.selectedAthlete;

const makeGetData = () =>
  createSelector(
    [(state: RootState) => state.athlete.ids, (state: RootState) => state.athlete.data],
    (ids, data) => ids.flatMap(id => data[id] ?? []),
  );

export const AthleteSelectors = {
  getState,
  getData: makeGetData(),
  getSelectedAthleteState,
  makeGetState: () => getState,
  makeGetData,
  makeGetSelectedAthleteState: () => getSelectedAthleteState,
};
