import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { VideoActions } from './actions';
import { VideoActionTypes as Types } from './actionTypes';
import type { VideoSession, VideoSessionRequest, VideoSessionSuccess, VideoState } from './types';

export const videoInitialState: VideoState = { sessions: {} };

function storeSession(state: VideoState, sessionId: number, session: VideoSession): VideoState {
  return { ...state, sessions: { ...state.sessions, [sessionId]: session } };
}

/** Doesn't recreate a session that was purged while its request was in flight. */
function changeSession(
  state: VideoState,
  sessionId: number,
  change: Partial<VideoSession>,
): VideoState {
  const session = state.sessions[sessionId];
  return session ? storeSession(state, sessionId, { ...session, ...change }) : state;
}

function startSession(state: VideoState, request: VideoSessionRequest): VideoState {
  const { sessionId, videoId, videoType, playlistId, seasonId } = request;
  return storeSession(state, sessionId, {
    identifier: { sessionId, videoId, videoType, playlistId, seasonId },
    isFetching: true,
    adConfig: request.adConfig,
    requestSourceEventType: request.requestSourceEventType,
  });
}

function completeSession(state: VideoState, success: VideoSessionSuccess): VideoState {
  const { sessionId, playlistId, seasonId, ...session } = success;
  const { id: videoId, type: videoType } = session.video;
  return storeSession(state, sessionId, {
    ...session,
    identifier: { sessionId, videoId, videoType, playlistId, seasonId },
    isFetching: false,
  });
}

export function videoReducer(state = videoInitialState, action: AppAction): VideoState {
  const { type, payload } = action as ActionOf<typeof VideoActions>;
  switch (type) {
    case Types.SET_CURRENT_VIDEO:
      return { ...state, currentVideo: payload };
    case Types.RESET_CURRENT_VIDEO: {
      const { currentVideo, ...rest } = state;
      return currentVideo ? rest : state;
    }
    case Types.SEEK_TO: {
      const { currentVideo } = state;
      const seekPosition = payload;
      return currentVideo ? { ...state, currentVideo: { ...currentVideo, seekPosition } } : state;
    }
    case Types.CREATE_VIDEO_SESSION_REQUEST:
      return startSession(state, payload);
    case Types.CREATE_VIDEO_SESSION_SUCCESS:
      return completeSession(state, payload);
    case Types.RELOAD_VIDEO_SESSION_REQUEST: {
      const cleared = { video: undefined, streamInfo: undefined, error: undefined };
      const { sessionId } = payload;
      return changeSession(state, sessionId, { ...cleared, isFetching: true });
    }
    case Types.RELOAD_VIDEO_SESSION_SUCCESS: {
      const { sessionId, video, streamInfo, annotations } = payload;
      const found = { video, streamInfo, annotations, error: undefined };
      return changeSession(state, sessionId, { ...found, isFetching: false });
    }
    case Types.CREATE_VIDEO_SESSION_FAILURE:
    case Types.RELOAD_VIDEO_SESSION_FAILURE: {
      const { sessionId, error } = payload;
      return changeSession(state, sessionId, { isFetching: false, error });
    }
    case Types.SET_AUDIO_TRACK_LANGUAGE:
    case Types.SET_SUBTITLE_TRACK_LANGUAGE:
      return { ...state, ...payload };
    default:
      return state;
  }
}
