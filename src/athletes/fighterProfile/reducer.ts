import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { FighterProfile } from '../types';
import { type FighterProfileActions, FighterProfileActionTypes } from './actions';

interface FighterProfileState {
  data?: FighterProfile[];
  isFetching: boolean;
  error: boolean;
}

const initialState: FighterProfileState = { data: undefined, isFetching: true, error: false };

export function fighterProfileReducers(
  state: FighterProfileState = initialState,
  action: AppAction,
): FighterProfileState {
  const { type, payload } = action as ActionOf<typeof FighterProfileActions>;
  switch (type) {
    case FighterProfileActionTypes.FETCH_REQUEST:
      return { ...state, isFetching: true, error: false };
    case FighterProfileActionTypes.FETCH_SUCCESS:
      return { data: payload, isFetching: false, error: false };
    case FighterProfileActionTypes.FETCH_FAILURE:
      return { data: undefined, isFetching: false, error: true };
    case FighterProfileActionTypes.EMPTY:
      return initialState;
    default:
      return state;
  }
}
