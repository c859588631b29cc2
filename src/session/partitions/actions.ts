import { createAction } from '#/base/createAction';
import type { PartitionsResponse, PartitionsUpdateRequest } from './types';

export const PartitionsActionTypes = {
  FETCH_REQUEST: '[Partitions] FETCH_REQUEST',
  FETCH_SUCCESS: '[Partitions] FETCH_SUCCESS',
  FETCH_FAILURE: '[Partitions] FETCH_FAILURE',
  UPDATE_USER_PARTITIONS_REQUEST: '[Partitions] UPDATE_USER_PARTITIONS_REQUEST',
  UPDATE_USER_PARTITIONS_SUCCESS: '[Partitions] UPDATE_USER_PARTITIONS_SUCCESS',
  UPDATE_USER_PARTITIONS_FAILURE: '[Partitions] UPDATE_USER_PARTITIONS_FAILURE',
} as const;

export const PartitionsActions = {
  fetchPartitionsRequest: (request: { useAuth?: boolean }) =>
    createAction(PartitionsActionTypes.FETCH_REQUEST, request),
  fetchPartitionsSuccess: (response: PartitionsResponse) =>
    createAction(PartitionsActionTypes.FETCH_SUCCESS, response),
  fetchPartitionsFailure: (error: unknown) =>
    createAction(PartitionsActionTypes.FETCH_FAILURE, error),
  updateUserPartitionsRequest: (request: PartitionsUpdateRequest) =>
    createAction(PartitionsActionTypes.UPDATE_USER_PARTITIONS_REQUEST, request),
  updateUserPartitionsSuccess: () =>
    createAction(PartitionsActionTypes.UPDATE_USER_PARTITIONS_SUCCESS),
  updateUserPartitionsFailure: (error: unknown) =>
    createAction(PartitionsActionTypes.UPDATE_USER_PARTITIONS_FAILURE, error),
};
