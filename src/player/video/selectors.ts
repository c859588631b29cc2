import { createSelector, weakMapMemoize } from 'reselect';
import { AthleteSelectors } from '#/athletes/athlete/selectors';
import type { RootState } from '#/base/store';
import { ContentSelectors } from '#/content/selectors';
import { isSameList } from '#/content/stableList';
import { contentKey } from '#/content/transformers/normalizeContent';
import { transformEPGContentToVods } from '#/content/transformers/programmes';
import type { ContentId, ContentItem } from '#/content/types';
import { EContentType, isContentEPG } from '#/content/vocabulary';
import { LiveEventSelectors } from '#/flows/liveEvent/selectors';
import { SeasonSelectors } from '#/flows/season/selectors';
import { WatchlistSelectors } from '#/lists/watchlist/selectors';
import {
  RelatedVideoSource,
  type VideoSession,
  type VideoSessionView,
  type VideoState,
} from './types';

const getVideoState = (state: RootState): VideoState => state.video;

export const getAudioTrackLanguage = (state: RootState) => getVideoState(state).audioTrackLanguage;
export const getSubtitleTrackLanguage = (state: RootState) =>
  getVideoState(state).subtitleTrackLanguage;

function getSessionRecord(state: RootState, sessionId: number): VideoSession | undefined {
  const session = getVideoState(state).sessions[sessionId];
  return session?.identifier.sessionId === sessionId ? session : undefined;
}

/**
 * Later sources win, except for the access level: the content record may predate the user's sign-in
 * or purchase, so it is only a fallback when no video was loaded.
 */
function toView(session: VideoSession, content: ContentItem | undefined): VideoSessionView {
  const { video, streamInfo } = session;
  const { premiereStartDate, adsConfiguration, accessLevel = content?.accessLevel } = video ?? {};
  const merged = { ...video, ...content, ...streamInfo, premiereStartDate, accessLevel };
  return { ...session, video: adsConfiguration ? { ...merged, adsConfiguration } : merged };
}

function makeGetVideoSession() {
  const getContent = ContentSelectors.makeGetContent();
  const getContentOfSession = (state: RootState, sessionId: number) => {
    const identifier = getSessionRecord(state, sessionId)?.identifier;
    return identifier && getContent(state, String(identifier.videoId), identifier.videoType);
  };
  return createSelector(
    [getSessionRecord, getContentOfSession],
    (session, content) => session && toView(session, content),
  );
}

const getRecordings = weakMapMemoize(transformEPGContentToVods);
const getContentsByBucketId = ContentSelectors.makeGetContentsByBucketId();

/** A missing row or collection yields undefined, or falls back to the live events directly. */
function getContentsOfSource(
  state: RootState,
  type: string,
  id: ContentId,
): ContentItem[] | undefined {
  switch (type) {
    case RelatedVideoSource.BUCKET:
      return getContentsByBucketId(state, String(id))?.contentList;
    case RelatedVideoSource.PLAYLIST:
      return getContentsByBucketId(state, contentKey(EContentType.PLAYLIST, id))?.contentList;
    case RelatedVideoSource.SEASON:
      return SeasonSelectors.getSeasonById(state, id)?.episodes;
    case RelatedVideoSource.ATHLETE:
      return AthleteSelectors.getSelectedAthleteState(state).videos?.contentItems;
    case RelatedVideoSource.EPG: {
      const channel = ContentSelectors.getContent(state, contentKey(EContentType.EPG, id));
      return channel && isContentEPG(channel) ? getRecordings(channel) : undefined;
    }
    case RelatedVideoSource.WATCHLIST:
      return WatchlistSelectors.getWatchlistById(state, id)?.content;
    default:
      return undefined;
  }
}

function getRelatedVideos(
  state: RootState,
  type?: string,
  id?: ContentId,
  excludedId?: ContentId,
): ContentItem[] {
  if (!type || !id) return [];
  const found = getContentsOfSource(state, type, id);
  const videos = found?.length ? found : LiveEventSelectors.getBucket(state).contentList;
  return videos.filter(video => video.id !== excludedId);
}

/** Returns the same array while its videos are unchanged. */
function makeGetRelatedVideos(): typeof getRelatedVideos {
  let last: ContentItem[] = [];
  return (...query) => {
    const videos = getRelatedVideos(...query);
    if (!isSameList(last, videos)) last = videos;
    return last;
  };
}

export const VideoSelectors = {
  getVideoState,
  getVideoSession: makeGetVideoSession(),
  getRelatedVideos,
  getAudioTrackLanguage,
  getSubtitleTrackLanguage,
  makeGetVideoState: () => getVideoState,
  makeGetVideoSession,
  makeGetRelatedVideos,
  makeGetAudioTrackLanguage: () => getAudioTrackLanguage,
  makeGetSubtitleTrackLanguage: () => getSubtitleTrackLanguage,
};
