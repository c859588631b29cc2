import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { AdobeActions } from './actions';
import { AdobeActionTypes } from './creators';
import type { AdobeState } from './types';

const initialState: AdobeState = { isFetching: true, code: { isFetching: false } };

export function adobeReducer(state: AdobeState = initialState, action: AppAction): AdobeState {
  const { type, payload } = action as ActionOf<typeof AdobeActions>;
  switch (type) {
    case AdobeActionTypes.FETCH_ADOBE_MVPDS_REQUEST:
      return { ...state, isFetching: true, error: undefined };
    case AdobeActionTypes.FETCH_ADOBE_MVPDS_SUCCESS:
      return { ...state, isFetching: false, error: undefined, mvpds: payload };
    case AdobeActionTypes.FETCH_ADOBE_MVPDS_FAILURE:
      return { ...state, isFetching: false, error: payload };
    default:
      return state;
  }
}
