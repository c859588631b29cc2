import { createAction } from '#/base/createAction';
import { EPGTransformers } from '../epg/EPGTransformers';
import type { EPGQuery, EPGResponse } from '../epg/types';

export const EPGPlayerActionTypes = {
  FETCH_REQUEST: '[EPGPlayer] FETCH_REQUEST',
  FETCH_SUCCESS: '[EPGPlayer] FETCH_SUCCESS',
  FETCH_FAILURE: '[EPGPlayer] FETCH_FAILURE',
  FETCH_NEXT_CHANNELS_REQUEST: '[EPGPlayer] FETCH_NEXT_CHANNELS_REQUEST',
  FETCH_NEXT_CHANNELS_SUCCESS: '[EPGPlayer] FETCH_NEXT_CHANNELS_SUCCESS',
} as const;

const Types = EPGPlayerActionTypes;

/** The success creators normalise, so a malformed response throws in the saga, not the reducer. */
export const EPGPlayerActions = {
  fetchRequest: (query: EPGQuery) => createAction(Types.FETCH_REQUEST, query),
  fetchSuccess: (response: EPGResponse) =>
    createAction(Types.FETCH_SUCCESS, EPGTransformers.normalizeData(response)),
  fetchFailure: () => createAction(Types.FETCH_FAILURE),
  fetchNextChannels: (query: Pick<EPGQuery, 'rpp'> = {}) =>
    createAction(Types.FETCH_NEXT_CHANNELS_REQUEST, query),
  fetchNextChannelSuccess: (response: EPGResponse) =>
    createAction(Types.FETCH_NEXT_CHANNELS_SUCCESS, EPGTransformers.normalizeData(response)),
};
