import { call, put, select } from 'redux-saga/effects';
import { ContentActions } from '#/content/actions';
import { ContentApi } from '#/content/api';
import { handleFetchContentById } from '#/content/sagas';
import { ContentSelectors } from '#/content/selectors';
import { contentKey } from '#/content/transformers/normalizeContent';
import type { ContentId, ContentItem } from '#/content/types';
import { AccessTypes, EContentType, isContentLive } from '#/content/vocabulary';
import { LiveEventActions } from '#/flows/liveEvent/actions';
import { getPlaybackKind } from './getPlaybackKind';
import { MANIFEST_API_VERSION } from './mediaCapabilities';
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

/** What the web service says of one video or live event that the viewer may watch. */
export interface Playback {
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

const isGranted = (record?: ContentItem) => record?.accessLevel === AccessTypes.GRANTED;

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
  const answer: PlaybackResponse | null = yield call(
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

export const usesManifest = ({ apiVersion }: PlaybackRequest) =>
  apiVersion === MANIFEST_API_VERSION;

/** Asks the web service for a video; without a result the viewer has no access to it. */
export function* findPlayback(id: ContentId, videoType: string, request: PlaybackRequest) {
  const target: Target = { id, type: getPlaybackKind(videoType) ?? EContentType.VOD };
  const { includePlaybackDetails = IncludePlaybackDetailsType.URL } = request;
  const playback: Playback | undefined = yield call(
    usesManifest(request) ? askManifest : askStepByStep,
    target,
    { ...request, includePlaybackDetails },
  );
  return playback;
}
