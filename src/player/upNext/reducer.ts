import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import { contentKey } from '#/content/transformers/normalizeContent';
import type { ContentItem, ContentKey } from '#/content/types';
import type { UpNextActions } from './actions';
import { UpNextActionTypes } from './actionTypes';
import type { UpNextRecord, UpNextState } from './types';

type UpNextAction = ActionOf<typeof UpNextActions>;

/** State of a session that hasn't made a request yet. */
export const initialSingleState: UpNextRecord = {
  precedingIds: [],
  followingIds: [],
  isFetching: true,
  error: false,
  playlistId: null,
  videoId: null,
};

const keysOf = (videos: ContentItem[] = []): ContentKey[] =>
  videos.map(({ type, id }) => contentKey(type, id));

function getChange({ type, payload }: UpNextAction): Partial<UpNextRecord> {
  if (type === UpNextActionTypes.FETCH_REQUEST) {
    const { playlistId = null, videoId } = payload;
    return { playlistId, videoId, isFetching: true };
  }
  if (type === UpNextActionTypes.FETCH_FAILURE) return { isFetching: false, error: true };
  const { precedingVods, followingVods, watchOrder } = payload;
  return {
    precedingIds: keysOf(watchOrder?.preceding ?? precedingVods),
    followingIds: keysOf(watchOrder?.following ?? followingVods),
    isFetching: false,
  };
}

/** The lists from the previous response are kept until a new one replaces them. */
export function upNextReducer(state: UpNextState = {}, action: AppAction): UpNextState {
  const own = action as UpNextAction;
  const { type, payload } = own;
  const sessionId = payload?.sessionId;
  const isOwn = Object.values<string>(UpNextActionTypes).includes(type);
  if (!isOwn || !payload || !sessionId) return state;
  const record = { ...initialSingleState, ...state[sessionId], ...getChange(own) };
  return { ...state, [sessionId]: record };
}
