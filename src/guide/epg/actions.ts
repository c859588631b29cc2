import { createAction } from '#/base/createAction';
import { EPGTransformers } from './EPGTransformers';
import type { EPGRequest, EPGResponse } from './types';

export const EPGActionTypes = {
  FETCH_REQUEST: '[EPG] FETCH_REQUEST',
  FETCH_SUCCESS: '[EPG] FETCH_SUCCESS',
  FETCH_FAILURE: '[EPG] FETCH_FAILURE',
  FETCH_NEXT_PROGRAMMES_REQUEST: '[EPG] FETCH_NEXT_PROGRAMMES_REQUEST',
  FETCH_NEXT_PROGRAMMES_SUCCESS: '[EPG] FETCH_NEXT_PROGRAMMES_SUCCESS',
} as const;

const Types = EPGActionTypes;

/** The success creators normalise, so a malformed response throws in the saga, not the reducer. */
export const EPGActions = {
  fetchRequest: (request: EPGRequest) => createAction(Types.FETCH_REQUEST, request),
  fetchSuccess: (response: EPGResponse) =>
    createAction(Types.FETCH_SUCCESS, EPGTransformers.normalizeData(response)),
  fetchFailure: () => createAction(Types.FETCH_FAILURE),
  fetchNextProgrammes: (request: EPGRequest = {}) =>
    createAction(Types.FETCH_NEXT_PROGRAMMES_REQUEST, request),
  fetchNextProgrammeSuccess: (response: EPGResponse) =>
    createAction(Types.FETCH_NEXT_PROGRAMMES_SUCCESS, EPGTransformers.normalizeData(response)),
};
