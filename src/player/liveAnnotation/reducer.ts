import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { LiveAnnotationActions } from './actions';
import { LiveAnnotationActionTypes } from './actions';
import { LiveAnnotationTransformers } from './transformers';
import type { LiveAnnotationState } from './types';

export const liveAnnotationInitialState: LiveAnnotationState = { sessions: {} };

/** A failed fetch keeps the previously loaded data. */
export function liveAnnotationReducer(
  state: LiveAnnotationState = liveAnnotationInitialState,
  action: AppAction,
): LiveAnnotationState {
  const { type, payload } = action as ActionOf<typeof LiveAnnotationActions>;
  if (type !== LiveAnnotationActionTypes.FETCH_SUCCESS || !payload) return state;
  const record = LiveAnnotationTransformers.normalizeData(payload);
  return { sessions: { ...state.sessions, [payload.sessionId]: record } };
}
