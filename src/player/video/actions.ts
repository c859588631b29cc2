import { createAction } from '#/base/createAction';
import { VideoActionTypes } from './actionTypes';
import type {
  CurrentVideo,
  ReloadVideoSessionRequest,
  ReloadVideoSessionSuccess,
  VideoSessionFailure,
  VideoSessionRequest,
  VideoSessionSuccess,
} from './types';

const Types = VideoActionTypes;

export const VideoActions = {
  setCurrentVideo: (video: CurrentVideo) => createAction(Types.SET_CURRENT_VIDEO, video),
  resetCurrentVideo: () => createAction(Types.RESET_CURRENT_VIDEO),
  createVideoSessionRequest: (request: VideoSessionRequest) =>
    createAction(Types.CREATE_VIDEO_SESSION_REQUEST, request),
  createVideoSessionSuccess: (success: VideoSessionSuccess) =>
    createAction(Types.CREATE_VIDEO_SESSION_SUCCESS, success),
  createVideoSessionFailure: (failure: VideoSessionFailure) =>
    createAction(Types.CREATE_VIDEO_SESSION_FAILURE, failure),
  /** Results in the same success and failure actions as a create request. */
  updateVideoSessionRequest: (request: VideoSessionRequest) =>
    createAction(Types.UPDATE_VIDEO_SESSION_REQUEST, request),
  reloadVideoSessionRequest: (request: ReloadVideoSessionRequest) =>
    createAction(Types.RELOAD_VIDEO_SESSION_REQUEST, request),
  reloadVideoSessionSuccess: (success: ReloadVideoSessionSuccess) =>
    createAction(Types.RELOAD_VIDEO_SESSION_SUCCESS, success),
  reloadVideoSessionFailure: (failure: VideoSessionFailure) =>
    createAction(Types.RELOAD_VIDEO_SESSION_FAILURE, failure),
  setAudioTrackLanguage: (choice: { audioTrackLanguage?: string }) =>
    createAction(Types.SET_AUDIO_TRACK_LANGUAGE, choice),
  setSubtitleTrackLanguage: (choice: { subtitleTrackLanguage?: string }) =>
    createAction(Types.SET_SUBTITLE_TRACK_LANGUAGE, choice),
  /** Seconds; null once the player has performed the seek. */
  seekTo: (position: number | null) => createAction(Types.SEEK_TO, position),
};
