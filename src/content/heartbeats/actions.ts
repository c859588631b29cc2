/*
 * Defines the two heartbeat actions: one carries a watch report as its payload, the other carries
 * nothing.
 */
import { createAction } from '#/base/createAction';
import type { WatchReport } from './types';

export const HeartbeatActionTypes = {
  EMPTY: '[Heartbeats] EMPTY',
  UPDATE: '[Heartbeats] UPDATE',
} as const;

export const HeartbeatActions = {
  empty: () => createAction(HeartbeatActionTypes.EMPTY),
  update: (report: WatchReport) => createAction(HeartbeatActionTypes.UPDATE, report),
};
