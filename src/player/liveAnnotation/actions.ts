import { createAction } from '#/base/createAction';
import type { LiveAnnotationRequest, LiveAnnotationSuccess } from './types';

export const LiveAnnotationActionTypes = {
  FETCH_REQUEST: '[LiveAnnotation] FETCH_REQUEST',
  FETCH_SUCCESS: '[LiveAnnotation] FETCH_SUCCESS',
  FETCH_FAILURE: '[LiveAnnotation] FETCH_FAILURE',
} as const;

export const LiveAnnotationActions = {
  fetchRequest: (request: LiveAnnotationRequest) =>
    createAction(LiveAnnotationActionTypes.FETCH_REQUEST, request),
  fetchSuccess: (success: LiveAnnotationSuccess) =>
    createAction(LiveAnnotationActionTypes.FETCH_SUCCESS, success),
  fetchFailure: (failure: { sessionId: number }) =>
    createAction(LiveAnnotationActionTypes.FETCH_FAILURE, failure),
};
