import type { ContentItem, WatchContext } from '#/content/types';
import { ContentDownloadPermissions, EContentType, WatchStatus } from '#/content/vocabulary';
import { getDate, getDuration, toTimestamp } from '#/labels/dates/appDates';
import { getLabel, hasLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { navigateToPlaylist, navigateToSeason, navigateToSeries } from '#/navigation/collections';
import { ArtworkPriorityType } from '#/realm/vocabulary';
import { getImageUrlByPriority } from '../getImageUrlByPriority';

/** The display data and press handler of a detailed card. */
export interface DetailedCardData {
  title?: string;
  description?: string;
  footerInfo?: string;
  thumbnailUrl?: string;
  duration?: number;
  watchProgress?: number;
  isDownloadable?: boolean;
  onPress?: () => void;
}

/** An item with its index in the list. */
export type ListedItem = ContentItem & { itemIndex?: number };

export interface DetailedCardSource {
  item: ContentItem;
  artworkPriority?: readonly string[];
  componentId?: string;
  contentContext?: WatchContext[];
  bucketTitle?: string;
  itemIndex?: number;
  onPressVod?: (item: ListedItem) => void;
  /** Called after the tap has been handled. */
  onPressCallback?: (item: ListedItem) => void;
}

const SEPARATOR = '  \u2022  ';

/** Formats a video's duration and publish date. */
export function getVodFooterInfo(duration: number, publishedDate: string | number = ''): string {
  const date = Number.isFinite(toTimestamp(publishedDate)) ? getDate(publishedDate) : '';
  return [duration > 0 && getDuration(duration), date].filter(Boolean).join(SEPARATOR);
}

function getVodTitle({ episodeInformation, title = '' }: ContentItem): string {
  const number = episodeInformation?.episodeNumber ?? undefined;
  const isNumbered = number !== undefined && hasLabel(LABELS.episodeTitleWithEpisodeNumber);
  return isNumbered ? `${number}. ${title}` : title;
}

function describeVod(item: ContentItem, artworkPriority?: readonly string[]): DetailedCardData {
  const { contentDownload, posterUrl, thumbnailUrl, titleImageUrl } = item;
  const duration = Number(item.duration) || 0;
  const isWatched = item.watchStatus === WatchStatus.FULLY_WATCHED;
  return {
    title: getVodTitle(item),
    duration,
    footerInfo: getVodFooterInfo(duration, item.publishedDate),
    isDownloadable:
      item.isDownloadable || contentDownload?.permission === ContentDownloadPermissions.ALLOWED,
    thumbnailUrl: getImageUrlByPriority({
      artworkPriority,
      posterUrl,
      thumbnailUrl,
      titleImageUrl,
    }),
    watchProgress: isWatched ? duration : item.watchProgress,
  };
}

/** Prefixes the series' title, unless the season's own title starts with it. */
function getSeasonTitle({ series, title = '' }: ContentItem): string {
  const prefix = series?.title ?? '';
  return title.startsWith(prefix) ? title : [prefix, title].filter(Boolean).join(' - ');
}

function getCollectionImageUrl(
  { coverUrl, titleUrl }: ContentItem,
  artworkPriority: readonly string[] = [],
): string | undefined {
  const prefersTitle = artworkPriority[0] === ArtworkPriorityType.TITLE_IMAGE;
  return (prefersTitle && titleUrl) || coverUrl;
}

function countVideos({ vodCount }: ContentItem): string {
  return vodCount ? `${vodCount} ${getLabel(vodCount === 1 ? LABELS.video : LABELS.videos)}` : '';
}

function countSeasons({ seasonCount }: ContentItem): string {
  if (!seasonCount) return '';
  const label = seasonCount === 1 ? LABELS.seasonCount : LABELS.seasonCountPlural;
  return getLabel(label, { seasonCount: String(seasonCount) });
}

function countEpisodes({ episodeCount }: ContentItem): string {
  if (!episodeCount) return '';
  const label = episodeCount === 1 ? LABELS.episodeCount : LABELS.episodeCountPlural;
  return getLabel(label, { vodCount: String(episodeCount) });
}

/**
 * Callers merge the result into the card's other props. Returns an empty object for unsupported
 * content types.
 */
export function transformDetailedCardData({
  item,
  artworkPriority,
  componentId,
  contentContext,
  bucketTitle,
  itemIndex,
  onPressVod,
  onPressCallback,
}: DetailedCardSource): DetailedCardData {
  const listedItem = { ...item, itemIndex };
  const after = (open: () => void) => () => {
    open();
    onPressCallback?.(listedItem);
  };
  const thumbnailUrl = getCollectionImageUrl(item, artworkPriority);

  switch (item.type) {
    case EContentType.VOD:
    case EContentType.SEASON_VOD:
      return {
        ...describeVod(item, artworkPriority),
        onPress: after(() => onPressVod?.(listedItem)),
      };
    case EContentType.PLAYLIST:
      return {
        title: item.title,
        description: item.description,
        footerInfo: countVideos(item),
        thumbnailUrl,
        onPress: after(() => {
          const playlist = { contentContext, playlistInfo: { ...item } };
          navigateToPlaylist(componentId, playlist, { bucketTitle, itemIndex });
        }),
      };
    case EContentType.SERIES:
    case EContentType.VOD_SERIES:
      return {
        title: item.title,
        footerInfo: countSeasons(item),
        thumbnailUrl,
        onPress: after(() => {
          void navigateToSeries(componentId, { contentContext, seriesId: item.id });
        }),
      };
    case EContentType.VOD_SEASON:
      return {
        title: getSeasonTitle(item),
        description: item.longDescription,
        footerInfo: countEpisodes(item),
        thumbnailUrl,
        onPress: after(() => {
          const selectedSeriesId = item.series?.seriesId;
          const season = { contentContext, seasonId: item.id, selectedSeriesId };
          void navigateToSeason(componentId, season);
        }),
      };
    default:
      return {};
  }
}
