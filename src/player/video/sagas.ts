import { all, call, delay, put, race, select, take } from 'redux-saga/effects';
import type { Action } from '#/app/createAction';
import { decodeHTMLEntities } from '#/app/decodeHTMLEntities';
import type { AppAction } from '#/app/store';
import { watchLatest } from '#/app/watchers';
import { ContentActions } from '#/content/actions';
import { ContentApi } from '#/content/api';
import { getIsUpcomingEvent } from '#/content/contentKinds';
import { getVodReleaseScheduleAt } from '#/content/releases';
import { handleFetchContentById } from '#/content/sagas';
import { ContentSelectors } from '#/content/selectors';
import { contentKey } from '#/content/transformers/normalizeContent';
import type { ContentId, ContentItem } from '#/content/types';
import { AccessTypes, EContentType, isContentLive } from '#/content/vocabulary';
import { LiveEventActions } from '#/flows/liveEvent/actions';
import type { ChapterCue } from '../chapters/getAnnotations';
import { handleGetAnnotations } from '../chapters/handleGetAnnotations';
import { LiveAnnotationActions } from '../liveAnnotation/actions';
import { UpNextActions } from '../upNext/actions';
import { UpNextActionTypes } from '../upNext/actionTypes';
import { VideoActions } from './actions';
import { VideoActionTypes } from './actionTypes';
import { getPlaybackKind } from './getPlaybackKind';
import { MANIFEST_API_VERSION } from './mediaCapabilities';
import { VideoSelectors } from './selectors';
import {
  type Chapter,
  IncludePlaybackDetailsType,
  type Manifest,
  type PlaybackAnswer,
  type PlaybackRequest,
  type ReloadVideoSessionRequest,
  type SessionVideo,
  type StreamInfo,
  VideoError,
  type VideoSessionRequest,
  type VideoSessionView,
} from './types';
import { VideoApi } from './VideoApi';
import { getAdsConfigurationV5, hasStreamInfo, VideoTransformers } from './VideoTransformers';

/** What the web service says of one video or live event that the viewer may watch. */
interface Playback {
  video: SessionVideo;
  streamInfo: StreamInfo;
  chapterFiles: StreamInfo['annotations'];
  /** Names the file of match events. */
  matchFiles: StreamInfo['annotations'];
}

/** What is to be played. */
interface Target {
  id: ContentId;
  /** The kind as which the player treats it. */
  type: string;
}

/** The neighbours may come later; nobody waits longer for them before the session is there. */
const UP_NEXT_PATIENCE_MS = 4000;
const UP_NEXT_RESULTS: string[] = [
  UpNextActionTypes.FETCH_SUCCESS,
  UpNextActionTypes.FETCH_FAILURE,
];

const isGranted = (record?: ContentItem) => record?.accessLevel === AccessTypes.GRANTED;

const toChapter = ({ start, part, thumbnailUrl }: ChapterCue): Chapter => ({
  position: start,
  name: decodeHTMLEntities(part[0] ?? ''),
  thumbnail: thumbnailUrl,
});

function* fetchChapters(files: StreamInfo['annotations']) {
  const cues: ChapterCue[] | null = yield call(handleGetAnnotations, files);
  return cues?.map(toChapter);
}

/** The events of a match arrive by themselves; the playback doesn't wait for them. */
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
  yield race([take(isResult), delay(UP_NEXT_PATIENCE_MS)]);
}

/** Every screen goes by the stored record, which may be from before the event began or ended. */
function* updateLiveEvent(event: ContentItem) {
  const stored: ContentItem | undefined = yield select(
    ContentSelectors.getContent,
    contentKey(event.type, event.id),
  );
  if (!isContentLive(event) || !stored || stored.live === event.live) return;
  yield put(
    event.live ? LiveEventActions.addedEvent(event) : LiveEventActions.removedEvent(event.id),
  );
}

/** One request says everything. */
function* askManifest(target: Target, request: PlaybackRequest) {
  const { includePlaybackDetails, mediaCapabilities } = request;
  const manifest: Manifest = yield call(ContentApi.getByIdV5, {
    ...target,
    includePlaybackDetails,
    mediaCapabilities,
  });
  if (!isGranted(manifest)) return undefined;
  yield call(updateLiveEvent, manifest);
  const { annotations, duration, id: eventId, streams } = manifest;
  const streamInfo: StreamInfo = {
    ...VideoTransformers.normalizeStreamDataV5(streams),
    legacy: { duration, eventId },
  };
  const adsConfiguration = getAdsConfigurationV5(streams ?? []);
  const video: SessionVideo = { ...manifest, adsConfiguration, ...streamInfo };
  return { video, streamInfo, chapterFiles: annotations, matchFiles: annotations };
}

/** The record says who may watch and where the streams are asked for. */
function* askStepByStep(target: Target, { includePlaybackDetails }: PlaybackRequest) {
  const request = { ...target, includePlaybackDetails, force: true };
  // Run in place: what other screens fetch meanwhile neither ends this fetch nor answers for it.
  yield call(handleFetchContentById, ContentActions.fetchContentByIdRequest(request));
  const content: (ContentItem & { playerUrlCallback?: string }) | undefined = yield select(
    ContentSelectors.getContent,
    String(target.id),
    target.type,
  );
  if (!content || !isGranted(content)) return undefined;
  const answer: PlaybackAnswer | null = yield call(
    VideoApi.getPlaybackInfo,
    target,
    content.playerUrlCallback,
  );
  const streamInfo = VideoTransformers.normalizeStreamData(answer);
  const video: SessionVideo = { ...content, ...streamInfo };
  return {
    video,
    streamInfo,
    chapterFiles: streamInfo.annotations,
    matchFiles: answer?.annotations,
  };
}

const usesManifest = ({ apiVersion }: PlaybackRequest) => apiVersion === MANIFEST_API_VERSION;

/** Without an answer the viewer has no access. */
function* findPlayback(id: ContentId, videoType: string, request: PlaybackRequest) {
  const target: Target = { id, type: getPlaybackKind(videoType) ?? EContentType.VOD };
  const { includePlaybackDetails = IncludePlaybackDetailsType.URL } = request;
  const playback: Playback | undefined = yield call(
    usesManifest(request) ? askManifest : askStepByStep,
    target,
    { ...request, includePlaybackDetails },
  );
  return playback;
}

/** When a video that isn't out yet begins, by its streams or its release. */
function withPremiere({ video, streamInfo }: Playback): SessionVideo {
  const countdownDuration = VideoTransformers.getCountdownDuration(streamInfo);
  return { ...video, premiereStartDate: getVodReleaseScheduleAt({ ...video, countdownDuration }) };
}

/** Nothing can be asked of a manifest without saying what the device plays. */
const canAsk = (request: PlaybackRequest) => !usesManifest(request) || !!request.mediaCapabilities;

/** Fills a playback with what its player has to know, for a first video or for one that followed. */
export function* handleVideoSession({ payload: request }: Required<Action<VideoSessionRequest>>) {
  const { adConfig, playlistId, requestSourceEventType, resumePosition } = request;
  const { seasonId, sessionId, videoId, videoType } = request;
  if (!canAsk(request)) return;
  const fail = (error: unknown) =>
    put(VideoActions.createVideoSessionFailure({ sessionId, error }));
  try {
    const playback: Playback | undefined = yield call(findPlayback, videoId, videoType, request);
    if (!playback) {
      yield fail(VideoError.NO_ACCESS);
      return;
    }
    const { chapterFiles, matchFiles, streamInfo } = playback;
    const video = usesManifest(request) ? playback.video : withPremiere(playback);
    const [annotations]: [Chapter[] | undefined] = yield all([
      call(fetchChapters, chapterFiles),
      call(fetchUpNext, request),
    ]);
    yield call(startLiveAnnotation, sessionId, matchFiles);
    // An event that is still to come has no streams yet.
    if (!hasStreamInfo(video) && !getIsUpcomingEvent(video.type, video.live, video.startDate)) {
      yield fail(VideoError.NO_HLS_URL);
      return;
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
  } catch (error) {
    yield fail(error);
  }
}

/** Asks anew for the video of a playback that is there, such as an event that should have begun. */
export function* handleReloadVideoSession({
  payload: request,
}: Required<Action<ReloadVideoSessionRequest>>) {
  const { sessionId, shouldUpdateSource = true } = request;
  const session: VideoSessionView | undefined = yield select(
    VideoSelectors.getVideoSession,
    sessionId,
  );
  if (!session || !canAsk(request)) return;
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
  watchLatest(VideoActionTypes.CREATE_VIDEO_SESSION_REQUEST, handleVideoSession),
  watchLatest(VideoActionTypes.UPDATE_VIDEO_SESSION_REQUEST, handleVideoSession),
  watchLatest(VideoActionTypes.RELOAD_VIDEO_SESSION_REQUEST, handleReloadVideoSession),
];
