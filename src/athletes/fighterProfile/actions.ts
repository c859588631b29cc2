import { createAction } from '#/base/createAction';
import type { ContentId } from '#/content/types';
import type { FighterProfile } from '../types';

interface ComparisonRequest {
  fighterId1?: ContentId;
  fighterId2?: ContentId;
  withExternalIds?: boolean;
}

export const FighterProfileActionTypes = {
  EMPTY: '[Fighter Profiles] EMPTY',
  FETCH_REQUEST: '[Fighter Profiles] FETCH_REQUEST',
  FETCH_SUCCESS: '[Fighter Profiles] FETCH_SUCCESS',
  FETCH_FAILURE: '[Fighter Profiles] FETCH_FAILURE',
} as const;

export const FighterProfileActions = {
  empty: () => createAction(FighterProfileActionTypes.EMPTY),
  fetch: (request: ComparisonRequest) =>
    createAction(FighterProfileActionTypes.FETCH_REQUEST, request),
  fetchSuccess: (profiles?: FighterProfile[]) =>
    createAction(FighterProfileActionTypes.FETCH_SUCCESS, profiles),
  fetchFailure: () => createAction(FighterProfileActionTypes.FETCH_FAILURE),
};
