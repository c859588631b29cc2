import type { ReactElement } from 'react';
import { getPreferredComputedReleaseTag } from '#/content/releases';
import type { ContentItem } from '#/content/types';
import { BucketType, EContentType, PlaylistType } from '#/content/vocabulary';
import {
  type CardTracking,
  navigateToPlaylist,
  navigateToSeason,
  navigateToSeries,
} from '#/navigation/collections';
import type { ImageSource } from '#/platform/image/types';
import { getVideoTitle } from '#/player/config/getVideoTitle';
import { type AdConfig, RelatedVideoSource } from '#/player/video/types';
import type { CardDimension } from '../cards/getCardDimension';
import { NewsCard } from '../cards/NewsCard';
import { PlaylistCard } from '../cards/PlaylistCard';
import { SectionCard } from '../cards/SectionCard';
import { SimpleCard } from '../cards/SimpleCard';
import { getComputedReleaseForContent, getUpcomingReleaseTag } from '../cards/upcomingReleases';
import { VideoCardLive } from '../cards/VideoCardLive';
import { VideoCardVod } from '../cards/VideoCardVod';

/** Props shared by all cards in a row. */
export interface CardRow extends CardDimension {
  adConfig: AdConfig;
  bucketId: string;
  componentId: string;
  isDouble: boolean;
  isPoster: boolean;
  /** The row's index on the page. */
  listIndex: number;
  metadataDisplayMode?: string;
  originalBucketType?: string;
  placeholder: ImageSource;
  playlistImageType?: string;
}

export interface RowCardProps {
  item: ContentItem;
  itemIndex: number;
  row: CardRow;
}

/** Returns the analytics data for a tapped card's position. */
function getTracking({ item, itemIndex, row }: RowCardProps): CardTracking {
  return {
    accessLevel: item.accessLevel,
    bucketId: row.bucketId,
    bucketIndex: row.listIndex,
    bucketTitle: row.adConfig.row,
    itemIndex,
    title: item.title,
  };
}

/** Returns the common card props from the item and its row. */
function getVideoCardProps({ item, itemIndex, row }: RowCardProps) {
  const { isDouble, listIndex, originalBucketType, playlistImageType: _, ...shared } = row;
  return {
    ...shared,
    accessLevel: item.accessLevel,
    bucketIndex: listIndex,
    contentContext: item.contentContext,
    id: item.id,
    itemIndex,
    maxHeight: item.maxHeight,
    posterUrl: item.posterUrl,
    relatedVideoPayload: { id: row.bucketId, type: RelatedVideoSource.BUCKET },
    thumbnailUrl: item.thumbnailUrl,
    title: getVideoTitle(item, originalBucketType),
    titleImageUrl: item.titleImageUrl,
    type: item.type,
  };
}

function LiveCard(props: RowCardProps) {
  const { item, row } = props;
  return (
    <VideoCardLive
      {...getVideoCardProps(props)}
      half={row.isDouble}
      isAudioOnly={item.audioOnly}
      isPremiere={!!item.premiereRelease}
      live={item.live}
      localBroadcasters={item.localBroadcasters}
      startDate={item.startDate}
    />
  );
}

export function VodCard(props: RowCardProps) {
  const { item, row } = props;
  const { computedReleases, isPremiereVod } = item;
  const scheduledAt = getPreferredComputedReleaseTag(computedReleases)?.scheduledAt;
  return (
    <VideoCardVod
      {...getVideoCardProps(props)}
      duration={item.duration}
      half={row.isDouble}
      isDownloadable={item.isDownloadable}
      isPremiere={isPremiereVod}
      isPremiereCurrentlyLive={item.isPremiereVodCurrentlyLive}
      skipInterstitial={!!isPremiereVod && !!scheduledAt}
      upcomingReleaseStartTime={scheduledAt}
      upcomingReleaseTag={getUpcomingReleaseTag(computedReleases)}
      watchProgress={item.watchProgress}
    />
  );
}

function MixedCard(props: RowCardProps) {
  const { item } = props;
  return (
    <SimpleCard
      {...getVideoCardProps(props)}
      contentCount={item.episodeCount || item.vodCount}
      duration={item.duration}
      seasonCount={item.seasonCount}
      smallCoverUrl={item.smallCoverUrl}
      titleUrl={item.titleUrl}
      upcomingReleaseTag={getUpcomingReleaseTag(item.computedReleases)}
      watchProgress={item.watchProgress}
    />
  );
}

function getCollectionCardProps({ item, row }: RowCardProps) {
  const { footerHeight, metadataDisplayMode, placeholder, playlistImageType } = row;
  return {
    coverUrl: item.coverUrl,
    description: item.description,
    footerHeight,
    metadataDisplayMode,
    placeholder,
    playlistImageType,
    posterUrl: item.posterUrl,
    smallCoverUrl: item.smallCoverUrl,
    thumbnailHeight: row.thumbnailHeight,
    thumbnailWidth: row.thumbnailWidth,
    title: item.title,
    titleUrl: item.titleUrl,
    upcomingReleaseTag: getUpcomingReleaseTag(getComputedReleaseForContent(item)),
  };
}

function CollectionCard(props: RowCardProps) {
  const { item, row } = props;

  function open() {
    const { accessLevel, title, ...place } = getTracking(props);
    if (item.playlistType === PlaylistType.SEASON) {
      void navigateToSeason(
        row.componentId,
        { seasonId: item.id },
        { ...place, accessLevel, title },
      );
    } else navigateToPlaylist(row.componentId, { playlistInfo: { ...item } }, place);
  }

  return (
    <PlaylistCard
      {...getCollectionCardProps(props)}
      cardCountType={item.playlistType}
      contentCount={item.vodCount}
      onPress={open}
    />
  );
}

function SeasonCard(props: RowCardProps) {
  const { item, row } = props;

  function open() {
    const season = { seasonId: item.id, selectedSeriesId: item.series?.seriesId };
    void navigateToSeason(row.componentId, season, getTracking(props));
  }

  return (
    <PlaylistCard
      {...getCollectionCardProps(props)}
      cardCountType={PlaylistType.SEASON}
      contentCount={item.episodeCount}
      onPress={open}
      seasonTitle={item.series?.title}
    />
  );
}

function SeriesCard(props: RowCardProps) {
  const { item, row } = props;
  return (
    <PlaylistCard
      {...getCollectionCardProps(props)}
      cardCountType="SERIES"
      onPress={() =>
        void navigateToSeries(row.componentId, { seriesId: item.id }, getTracking(props))
      }
      seasonCount={item.seasonCount}
    />
  );
}

function ArticleCard({ item, row }: RowCardProps) {
  return (
    <NewsCard
      cardWidth={row.thumbnailWidth}
      componentId={row.componentId}
      feedName={item.feedName}
      itemId={item.id}
      placeholder={row.placeholder}
      pubDate={item.pubDate}
      thumbnailUrl={item.thumbnailUrl}
      title={item.title}
    />
  );
}

function LinkCard({ item, itemIndex, row }: RowCardProps) {
  return (
    <SectionCard
      bucketId={row.bucketId}
      bucketIndex={row.listIndex}
      bucketTitle={row.adConfig.row}
      componentId={row.componentId}
      id={item.id}
      itemIndex={itemIndex}
      metadataDisplayMode={row.metadataDisplayMode}
      sectionName={item.sectionName ?? ''}
      thumbnailUrl={item.thumbnailUrl}
      title={item.title}
    />
  );
}

type RowCard = (props: RowCardProps) => ReactElement;

const ITEM_CARDS = new Map<string, RowCard>([
  [EContentType.LIVE_EVENT, LiveCard],
  [EContentType.VOD_PLAYLIST, CollectionCard],
  [EContentType.VOD_SERIES, SeriesCard],
]);

/** For search results of several types in one row. */
function DynamicCard(props: RowCardProps) {
  const Card = ITEM_CARDS.get(props.item.type) ?? VodCard;
  return <Card {...props} />;
}

const CARDS = new Map<string, RowCard>([
  [BucketType.DYNAMIC, DynamicCard],
  [BucketType.LIVE, LiveCard],
  [BucketType.VOD_PLAYLIST, CollectionCard],
  [BucketType.SEASONS, SeasonCard],
  [BucketType.SERIES, SeriesCard],
  [BucketType.WATCHLIST, MixedCard],
  [BucketType.TITLES, MixedCard],
  [BucketType.VOD_RECOMMENDATIONS, MixedCard],
  [BucketType.DATA_FEED, ArticleCard],
  [BucketType.SECTION_LINK, LinkCard],
]);

/** Returns the card component for a row type. Unknown types use the VOD card. */
export const getRowCard = (type: string): RowCard => CARDS.get(type) ?? VodCard;
