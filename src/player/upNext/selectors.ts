import { createSelector } from 'reselect';
import type { RootState } from '#/base/store';
import { ContentSelectors } from '#/content/selectors';
import { initialSingleState } from './reducer';
import type { UpNextRecord, UpNextState } from './types';

const getState = (state: RootState): UpNextState => state.upNext;

const getSessionData = (state: RootState, sessionId: number): UpNextRecord =>
  getState(state)[sessionId] ?? initialSingleState;

const makeGetUpNextData = () =>
  createSelector(
    [
      getSessionData,
      (_state: RootState, sessionId: number) => sessionId,
      (state: RootState, sessionId: number) =>
        ContentSelectors.getContentArrayByIds(state, getSessionData(state, sessionId).precedingIds),
      (state: RootState, sessionId: number) =>
        ContentSelectors.getContentArrayByIds(state, getSessionData(state, sessionId).followingIds),
    ],
    ({ error, isFetching, playlistId, videoId }, sessionId, precedingVods, followingVods) => ({
      error,
      isFetching,
      playlistId,
      videoId,
      sessionId,
      precedingVods,
      followingVods,
    }),
  );

export const UpNextSelectors = {
  getState,
  getSessionData,
  getUpNextData: makeGetUpNextData(),
  makeGetUpNextData,
};
