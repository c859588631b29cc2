import { call, delay, put, select } from 'redux-saga/effects';
import { isRefused } from '#/base/logging/errors';
import { ContentActions } from '#/content/actions';
import { ContentApi } from '#/content/api';
import { reportFailureById } from '#/content/sagas';
import { ContentSelectors } from '#/content/selectors';
import { contentKey } from '#/content/transformers/normalizeContent';
import type { ContentId, ContentItem } from '#/content/types';
import { AccessTypes, EContentType, isContentLive } from '#/content/vocabulary';
import { LiveEventActions } from '#/flows/liveEvent/actions';
import { STREAM_HEAD_START_MS } from '../config/vocabulary';
import { getPlaybackKind } from './getPlaybackKind';
import { MANIFEST_API_VERSION } from './mediaCapabilities';
import { type PlaybackData, takePlaybackData } from './playbackData';
import {
  IncludePlaybackDetailsType,
  type Manifest,
  type PlaybackRequest,
  type PlaybackResponse,
  type SessionVideo,
  type StreamInfo,
} from './types';
import { VideoApi } from './VideoApi';
import { getAdsConfigurationV5, VideoTransformers } from './VideoTransformers';

/** The API's playback data for a video or live event that the user has access to. */
export interface Playback {
  video: SessionVideo;
  streamInfo: StreamInfo;
  chapterFiles: StreamInfo['annotations'];
  /** References the match events file. */
  matchFiles: StreamInfo['annotations'];
}

/** The content to play. */
interface Target {
  id: ContentId;
  /** The playback kind. */
  type: string;
}

const isGranted = (record?: ContentItem) => record?.accessLevel === AccessTypes.GRANTED;

/** Screens read the stored record, which may predate the event's start or end. */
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

/** Gets all playback data in one request. */
function* requestManifest(target: Target, request: PlaybackRequest, fetched?: PlaybackData) {
  const { includePlaybackDetails, mediaCapabilities } = request;
  const query = { ...target, includePlaybackDetails, mediaCapabilities };
  const manifest: Manifest = fetched?.record ?? (yield call(ContentApi.getByIdV5, query));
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

/** Requested directly, so that other screens' fetches can't cancel this one. */
function* updateRecord(target: Target, { includePlaybackDetails }: PlaybackRequest) {
  try {
    const query = { ...target, includePlaybackDetails };
    const record: ContentItem = yield call(ContentApi.getById, query);
    yield put(ContentActions.fetchContentByIdSuccess(record));
  } catch (failure) {
    if (!isRefused(failure)) throw failure;
    yield call(reportFailureById, target.id, failure);
  }
}

function* requestStreams(target: Target, url?: string) {
  try {
    const response: PlaybackResponse | null = yield call(VideoApi.requestPlaybackInfo, target, url);
    return response;
  } catch (failure) {
    if (!isRefused(failure)) throw failure;
    return null;
  }
}

/** The player requests an event's streams as soon as the event is known to be on air. */
function* takeStreams({ id, type }: Target, { live }: ContentItem) {
  if (type !== EContentType.LIVE || !live) return undefined;
  yield delay(STREAM_HEAD_START_MS);
  const fetched: PlaybackData | undefined = yield call(takePlaybackData, contentKey(type, id));
  return fetched?.response;
}

/**
 * Fetches the content record, which has the access level and playback URL, and then the streams.
 */
function* requestMetadataAndStreams(
  target: Target,
  request: PlaybackRequest,
  fetched?: PlaybackData,
) {
  if (fetched) yield put(ContentActions.fetchContentByIdSuccess(fetched.record));
  else yield call(updateRecord, target, request);
  const content: (ContentItem & { playerUrlCallback?: string }) | undefined = yield select(
    ContentSelectors.getContent,
    String(target.id),
    target.type,
  );
  if (!content || !isGranted(content)) return undefined;
  const response: PlaybackResponse | null =
    fetched?.response ??
    (yield call(takeStreams, target, content)) ??
    (yield call(requestStreams, target, content.playerUrlCallback));
  const streamInfo = VideoTransformers.normalizeStreamData(response);
  const video: SessionVideo = { ...content, ...streamInfo };
  return {
    video,
    streamInfo,
    chapterFiles: streamInfo.annotations,
    matchFiles: response?.annotations,
  };
}

export const usesManifest = ({ apiVersion }: PlaybackRequest) =>
  apiVersion === MANIFEST_API_VERSION;

/** Fetches a video's playback data; undefined if the user has no access. */
export function* findPlayback(id: ContentId, videoType: string, request: PlaybackRequest) {
  const target: Target = { id, type: getPlaybackKind(videoType) ?? EContentType.VOD };
  const { includePlaybackDetails = IncludePlaybackDetailsType.URL } = request;
  // An event's record decides whether it is on air, and a shared one may predate its start.
  const fetched: PlaybackData | undefined =
    target.type === EContentType.VOD
      ? yield call(takePlaybackData, contentKey(target.type, id))
      : undefined;
  const playback: Playback | undefined = yield call(
    usesManifest(request) ? requestManifest : requestMetadataAndStreams,
    target,
    { ...request, includePlaybackDetails },
    fetched,
  );
  return playback;
}
