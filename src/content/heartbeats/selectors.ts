/*
 * Reads heartbeats from the root state and hands the slice to the lookup functions, with plain
 * selectors and factories side by side.
 */
import { createSelector } from 'reselect';
import type { RootState } from '#/base/store';
import type { ContentId } from '../types';
import { getLatestHeartbeatByTypeAndId, getLatestHeartbeats } from './latestHeartbeats';

const getHeartbeatState = (state: RootState) => state.heartbeats;

export const HeartbeatSelectors = {
  getHeartbeatState,
  getLatestHeartbeats: (state: RootState) => getLatestHeartbeats(getHeartbeatState(state)),
  getLatestHeartbeatByTypeAndId: (state: RootState, type: string, id: ContentId) =>
    getLatestHeartbeatByTypeAndId(getHeartbeatState(state), type, id),

  // Returns the slice itself, so it needs no memoisation.
  makeGetState: () => getHeartbeatState,
  // Each call creates a separate selector with its own memo, so callers asking for different types
  // and ids don't share one.
  makeGetLatestHeartbeatByTypeAndId: () =>
    createSelector(
      [
        getHeartbeatState,
        (_state: RootState, type: string) => type,
        (_state: RootState, _type: string, id: ContentId) => id,
      ],
      getLatestHeartbeatByTypeAndId,
    ),
};
