import type { ComputedRelease } from '#/content/releases';
import type { ContentItem, WatchContext } from '#/content/types';
import type { Caller } from '../http/ServiceEnv';
import { getSampleImageUrl } from '../images/getSampleImageUrl';
import { translate } from '../labels/translate';
import type { Library } from '../lists/Library';
import { getAccessLevel } from './getAccessLevel';
import { getLocalBroadcasters } from './getLocalBroadcasters';
import { socialSharingDetail } from './socialSharingDetail';
import type { Video } from './Video';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const PREMIERE_STEP = 2 * HOUR;
const FULLY_WATCHED = 0.95;

export const getLibrary = ({ session }: Caller): Library | undefined =>
  session?.account.getLibrary(session.profile);

/** A finished premiere rolls over to the next slot, so one is always upcoming. */
function getPremiereTime(offset: number, seconds: number, now: number): number {
  const latest = Math.floor((now - offset) / PREMIERE_STEP) * PREMIERE_STEP + offset;
  return now < latest + seconds * 1000 ? latest : latest + PREMIERE_STEP;
}

function getRelease(video: Video, now: number): ComputedRelease | undefined {
  const { publishedAt, release, seconds } = video;
  if (release?.kind === 'PREMIERE') {
    const scheduledAt = getPremiereTime(release.offset, seconds, now);
    return {
      type: 'PREMIERE',
      computedState: scheduledAt <= now ? 'LIVE' : 'PLANNED',
      scheduledAt: new Date(scheduledAt).toISOString(),
      state: 'READY_FOR_RELEASE',
    };
  }
  const isRecent = now - publishedAt < 3 * DAY;
  if (!release && !isRecent) return undefined;
  const comesOutAt = release
    ? Math.floor(now / DAY) * DAY + release.days * DAY + 18 * HOUR
    : publishedAt;
  return {
    type: 'GENERAL',
    computedState: release ? 'PLANNED' : 'RECENT',
    scheduledAt: new Date(comesOutAt).toISOString(),
    state: release ? 'READY_FOR_RELEASE' : 'RELEASED',
  };
}

function presentReleases(video: Video, now: number): Partial<ContentItem> {
  const release = getRelease(video, now);
  if (!release) return {};
  const isOut = release.computedState === 'RECENT' || release.computedState === 'LIVE';
  return {
    computedReleases: [release],
    ...(release.type === 'PREMIERE' && { premiereRelease: release }),
    ...(!isOut && { upcomingReleases: [{ computedReleases: [release] }] }),
    onlinePlayback: isOut ? 'AVAILABLE' : 'NOT_AVAILABLE',
  };
}

/** The season and series contexts of an episode. */
export function getWatchContexts({ episode }: Video): WatchContext[] {
  if (!episode) return [];
  const shared = {
    episodeNumber: episode.number,
    seasonNumber: episode.seasonNumber,
    seriesTitle: episode.seriesTitle,
  };
  return [
    { type: 'SEASON', id: episode.seasonId, ...shared },
    { type: 'SERIES', id: episode.seriesId, ...shared },
  ];
}

/** The audio languages that a download can have. */
function getOfflineLanguages({ episode, id, isDownloadable, title }: Video): string[] | undefined {
  if (!isDownloadable) return undefined;
  if (episode) return ['eng', 'spa'];
  return title.key === 'submission' && id % 2 === 0 ? ['spa'] : undefined;
}

function presentEpisode({ episode, specialOf }: Video): Partial<ContentItem> {
  if (specialOf) return { episodeInformation: { seriesInformation: specialOf } };
  if (!episode) return {};
  const { number, seasonId, seasonNumber, seriesId, seriesTitle } = episode;
  return {
    episodeInformation: {
      episodeNumber: number,
      season: seasonId,
      seasonNumber,
      seriesInformation: { id: seriesId, title: seriesTitle },
    },
  };
}

function presentProgress(video: Video, library: Library | undefined): Partial<ContentItem> {
  const watched = library?.watched.find(({ videoId }) => videoId === video.id);
  if (!watched) return { watchProgress: 0 };
  const isDone = watched.progress >= video.seconds * FULLY_WATCHED;
  return {
    watchProgress: watched.progress,
    watchedAt: watched.at,
    watchStatus: isDone ? 'FULLY_WATCHED' : 'IN_PROGRESS',
  };
}

/** Serializes a video for the caller in the API's format. */
export function presentVideo(video: Video, caller: Caller, now: number, type = 'VOD'): ContentItem {
  const library = getLibrary(caller);
  const { id, isAudioOnly, isDownloadable, isUltraHd, seconds, subject } = video;
  const image = (shape: Parameters<typeof getSampleImageUrl>[1]) =>
    getSampleImageUrl(caller, shape, subject);
  const permission = isDownloadable ? 'ALLOWED' : 'DISALLOWED';
  return {
    id,
    type,
    title: translate(caller.language, video.title),
    description: translate(caller.language, video.description),
    thumbnailUrl: image('wide'),
    posterUrl: image('poster'),
    coverUrl: image('hero'),
    smallCoverUrl: image('cover'),
    accessLevel: getAccessLevel(video.access, caller),
    duration: seconds,
    favourite: library?.favourites.includes(id) ?? false,
    watchlists: (library?.watchlists ?? [])
      .filter(({ items }) => items.some(item => item.contentType === 'VOD' && item.id === id))
      .map(watchlist => ({
        watchlistExternalId: watchlist.id,
        name: watchlist.name,
        systemDefinedType: watchlist.systemDefinedType,
      })),
    publishedDate: new Date(video.publishedAt).toISOString(),
    contentDownload: { permission },
    socialSharingDetail,
    offlinePlaybackLanguages: getOfflineLanguages(video),
    maxHeight: isUltraHd ? 2160 : 1080,
    audioOnly: isAudioOnly ?? false,
    onlinePlayback: 'AVAILABLE',
    ...presentProgress(video, library),
    ...presentEpisode(video),
    ...presentReleases(video, now),
    ...(video.access === 'ELSEWHERE' && { localBroadcasters: getLocalBroadcasters(caller) }),
  };
}
