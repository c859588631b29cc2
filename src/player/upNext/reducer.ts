import type { Action } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import { contentKey } from '#/content/transformers/normalizeContent';
import type { ContentItem, ContentKey } from '#/content/types';
import { UpNextActionTypes } from './actionTypes';
import type { UpNextRecord, UpNextRequest, UpNextResponse, UpNextState } from './types';

/** What holds for a playback that never asked. */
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

function getChange(type: string, payload: UpNextRequest | UpNextResponse): Partial<UpNextRecord> {
  if (type === UpNextActionTypes.FETCH_REQUEST) {
    const { playlistId = null, videoId } = payload as UpNextRequest;
    return { playlistId, videoId, isFetching: true };
  }
  if (type === UpNextActionTypes.FETCH_FAILURE) return { isFetching: false, error: true };
  const { precedingVods, followingVods, watchOrder } = payload as UpNextResponse;
  return {
    precedingIds: keysOf(watchOrder?.preceding ?? precedingVods),
    followingIds: keysOf(watchOrder?.following ?? followingVods),
    isFetching: false,
  };
}

/** The lists of an earlier answer stay until a new one replaces them. */
export function upNextReducer(state: UpNextState = {}, action: AppAction): UpNextState {
  const { type, payload } = action as Action<UpNextRequest>;
  const sessionId = payload?.sessionId;
  const isOwn = Object.values<string>(UpNextActionTypes).includes(type);
  if (!isOwn || !payload || !sessionId) return state;
  const record = { ...initialSingleState, ...state[sessionId], ...getChange(type, payload) };
  return { ...state, [sessionId]: record };
}
