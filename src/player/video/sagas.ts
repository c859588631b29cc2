import { all, call, delay, put, race, select, take } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { isRefused, isUserChanged } from '#/base/logging/errors';
import type { AppAction } from '#/base/store';
import { watchLatest } from '#/base/watchers';
import { getIsUpcomingEvent } from '#/content/contentKinds';
import { getVodReleaseScheduleAt } from '#/content/releases';
import { decodeHTMLEntities } from '#/lib/decodeHTMLEntities';
import type { ChapterCue } from '../chapters/getAnnotations';
import { handleGetAnnotations } from '../chapters/handleGetAnnotations';
import { LiveAnnotationActions } from '../liveAnnotation/actions';
import { UpNextActions } from '../upNext/actions';
import { UpNextActionTypes } from '../upNext/actionTypes';
import { VideoActions } from './actions';
import { VideoActionTypes } from './actionTypes';
import { findPlayback, type Playback, usesManifest } from './findPlayback';
import { VideoSelectors } from './selectors';
import {
  type Chapter,
  type PlaybackRequest,
  type ReloadVideoSessionRequest,
  type SessionVideo,
  type StreamInfo,
  VideoError,
  type VideoSessionRequest,
  type VideoSessionView,
} from './types';
import { hasStreamInfo, VideoTransformers } from './VideoTransformers';

/** Delays before a failed request is repeated, in milliseconds. */
const RETRY_DELAYS = [1000, 2000, 5000, 15_000, 30_000];
/** The session counts as failed after these attempts; the others are for a video that is playing. */
const ATTEMPTS_BEFORE_FAILURE = 3;
/** Maximum time the session waits for the adjacent videos; they may still arrive later. */
const UP_NEXT_TIMEOUT_MS = 4000;
const UP_NEXT_RESULTS: string[] = [
  UpNextActionTypes.FETCH_SUCCESS,
  UpNextActionTypes.FETCH_FAILURE,
];

const toChapter = ({ start, part, thumbnailUrl }: ChapterCue): Chapter => ({
  position: start,
  name: decodeHTMLEntities(part[0] ?? ''),
  thumbnail: thumbnailUrl,
});

function* fetchChapters(files: StreamInfo['annotations']) {
  const cues: ChapterCue[] | null = yield call(handleGetAnnotations, files);
  return cues?.map(toChapter);
}

/** Match events load in the background; playback doesn't wait for them. */
function* startLiveAnnotation(sessionId: number, files: StreamInfo['annotations']) {
  if (files?.json) yield put(LiveAnnotationActions.fetchRequest({ ...files, sessionId }));
}

function* fetchUpNext(request: VideoSessionRequest) {
  if (!request.shouldFetchUpNext) return;
  const { playlistId, sessionId, size, videoId, watchlistId, watchlistOwnerId } = request;
  const isResult = ({ type, payload }: AppAction) =>
    UP_NEXT_RESULTS.includes(type) && (payload as VideoSessionRequest).sessionId === sessionId;
  yield put(
    UpNextActions.fetchRequest({
      playlistId,
      sessionId,
      size,
      videoId,
      watchlistId,
      watchlistOwnerId,
    }),
  );
  yield race([take(isResult), delay(UP_NEXT_TIMEOUT_MS)]);
}

/** Adds the premiere start date of an unreleased video, based on its streams or release data. */
function withPremiere({ video, streamInfo }: Playback): SessionVideo {
  const countdownDuration = VideoTransformers.getCountdownDuration(streamInfo);
  return { ...video, premiereStartDate: getVodReleaseScheduleAt({ ...video, countdownDuration }) };
}

/** A manifest request requires the device's media capabilities. */
const canRequestPlayback = (request: PlaybackRequest) =>
  !usesManifest(request) || !!request.mediaCapabilities;

/** Returns the error if it fails, which may be 0. */
function* loadSession(request: VideoSessionRequest) {
  const { adConfig, playlistId, requestSourceEventType, resumePosition } = request;
  const { seasonId, sessionId, videoId, videoType } = request;
  try {
    const playback: Playback | undefined = yield call(findPlayback, videoId, videoType, request);
    if (!playback) return VideoError.NO_ACCESS;
    const { chapterFiles, matchFiles, streamInfo } = playback;
    const video = usesManifest(request) ? playback.video : withPremiere(playback);
    const [annotations]: [Chapter[] | undefined] = yield all([
      call(fetchChapters, chapterFiles),
      call(fetchUpNext, request),
    ]);
    yield call(startLiveAnnotation, sessionId, matchFiles);
    // An upcoming event has no streams yet.
    if (!hasStreamInfo(video) && !getIsUpcomingEvent(video.type, video.live, video.startDate)) {
      return VideoError.NO_HLS_URL;
    }
    yield put(
      VideoActions.createVideoSessionSuccess({
        adConfig,
        playlistId,
        seasonId,
        sessionId,
        resumePosition,
        requestSourceEventType,
        streamInfo,
        annotations,
        video,
      }),
    );
    return undefined;
  } catch (error) {
    return error;
  }
}

/** Whether the same request may succeed later. */
const isWorthRetrying = (error: unknown): boolean =>
  typeof error !== 'number' && !isRefused(error) && !isUserChanged(error);

/** Loads the data that the player needs into a session, for the first video or a subsequent one. */
export function* handleVideoSession({ payload: request }: Required<Action<VideoSessionRequest>>) {
  const { delayMs, sessionId } = request;
  if (!canRequestPlayback(request)) return;
  if (delayMs) yield delay(delayMs);
  for (let attempt = 1; ; attempt += 1) {
    const error: unknown = yield call(loadSession, request);
    if (error === undefined) return;
    const pause = isWorthRetrying(error) ? RETRY_DELAYS[attempt - 1] : undefined;
    if (pause === undefined || attempt === ATTEMPTS_BEFORE_FAILURE) {
      yield put(VideoActions.createVideoSessionFailure({ sessionId, error }));
    }
    if (pause === undefined) return;
    yield delay(pause);
  }
}

/** Refetches the video of an existing session, such as an event that should have started. */
export function* handleReloadVideoSession({
  payload: request,
}: Required<Action<ReloadVideoSessionRequest>>) {
  const { sessionId, shouldUpdateSource = true } = request;
  const session: VideoSessionView | undefined = yield select(
    VideoSelectors.getVideoSession,
    sessionId,
  );
  if (!session || !canRequestPlayback(request)) return;
  const { videoId, videoType } = session.identifier;
  const fail = (error: unknown) =>
    put(VideoActions.reloadVideoSessionFailure({ sessionId, error }));
  try {
    const playback: Playback | undefined = yield call(findPlayback, videoId, videoType, request);
    if (!playback) {
      yield fail(VideoError.NO_ACCESS);
      return;
    }
    const { chapterFiles, matchFiles, streamInfo, video } = playback;
    const annotations: Chapter[] | undefined = yield call(fetchChapters, chapterFiles);
    yield call(startLiveAnnotation, sessionId, matchFiles);
    if (!hasStreamInfo(video)) {
      yield fail(VideoError.NO_HLS_URL);
      return;
    }
    yield put(
      VideoActions.reloadVideoSessionSuccess({
        annotations,
        sessionId,
        video,
        ...(shouldUpdateSource && { streamInfo }),
      }),
    );
  } catch (error) {
    yield fail(error);
  }
}

export const videoSagas = [
  // One watcher for both, so that switching videos cancels the previous video's pending requests.
  watchLatest(
    [VideoActionTypes.CREATE_VIDEO_SESSION_REQUEST, VideoActionTypes.UPDATE_VIDEO_SESSION_REQUEST],
    handleVideoSession,
  ),
  watchLatest(VideoActionTypes.RELOAD_VIDEO_SESSION_REQUEST, handleReloadVideoSession),
];
