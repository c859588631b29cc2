import { createSelector } from 'reselect';
import type { RootState } from '#/base/store';
import { transformFighterStats } from './transformFighterStats';

const getFighterProfileRaw = (state: RootState) => state.fighterProfile.data;

const makeGetData = () =>
  createSelector([(state: RootState) => state.fighterProfile], ({ data, isFetching, error }) => ({
    data: data?.map(transformFighterStats),
    isFetching,
    error,
  }));

export const FighterProfileSelectors = {
  getFighterProfileRaw,
  getData: makeGetData(),
  makeGetFighterProfileRaw: () => getFighterProfileRaw,
  makeGetData,
};
