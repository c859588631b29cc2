/*
 * Holds one article with its loading and error flags. A request or a failure changes the flags
 * alone, so the previous article stays in `data` until a success arrives.
 */
import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { NewsItemActions } from './actions';
import { NewsItemActionTypes } from './actions';
import type { NewsItemState } from './types';

export const newsItemInitialState: NewsItemState = { data: {}, isFetching: false, error: false };

export function newsItemReducer(
  state: NewsItemState = newsItemInitialState,
  action: AppAction,
): NewsItemState {
  const { type, payload } = action as ActionOf<typeof NewsItemActions>;
  switch (type) {
    case NewsItemActionTypes.FETCH_REQUEST:
      return { ...state, isFetching: true, error: false };
    case NewsItemActionTypes.FETCH_SUCCESS: {
      const { content } = payload;
      // Replaces `data` instead of merging, so no field of the previous article remains.
      return { data: content, isFetching: false, error: false };
    }
    case NewsItemActionTypes.FETCH_FAILURE:
      return { ...state, isFetching: false, error: true };
    default:
      return state;
  }
}
