import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import { mergeDeep } from '#/lib/mergeDeep';
import type { TextActions } from './actions';
import { TextActionTypes } from './actions';
import type { TextState } from './types';

export const textInitialState: TextState = { translations: {}, isFetching: false, error: false };

export function textReducer(state: TextState = textInitialState, action: AppAction): TextState {
  const { type, payload } = action as ActionOf<typeof TextActions>;
  switch (type) {
    case TextActionTypes.FETCH_REQUEST:
      return { ...state, error: false, isFetching: true };
    case TextActionTypes.FETCH_SUCCESS: {
      const { defaultLocale, translations = {} } = payload;
      return {
        defaultLocale,
        translations: mergeDeep(state.translations, translations),
        error: false,
        isFetching: false,
      };
    }
    case TextActionTypes.FETCH_FAILURE:
      return { ...state, error: true, isFetching: false };
    default:
      return state;
  }
}
