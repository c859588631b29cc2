import { View } from 'react-native';
import { isTablet } from '#/base/deviceType';
import type { ContentId, ContentItem, WatchContext } from '#/content/types';
import {
  AccessTypes,
  DisplayLiveBadge,
  isContentDataFeed,
  isContentLive,
  isContentPlaylist,
  isContentSectionLink,
  isContentVod,
  isContentVodSeason,
  PlaylistType,
} from '#/content/vocabulary';
import { navigateToPlaylist, navigateToSeason } from '#/navigation/collections';
import type { AdConfig, RelatedVideoPayload } from '#/player/video/types';
import { Style } from '#/theme/Style';
import { DetailedVideoCardLive } from '../cards/DetailedVideoCardLive';
import { getCardPlaceholder } from '../cards/getCardPlaceholder';
import { NewsCard } from '../cards/NewsCard';
import { PlaylistCard } from '../cards/PlaylistCard';
import { SectionCard } from '../cards/SectionCard';
import { getComputedReleaseForContent, getUpcomingReleaseTag } from '../cards/upcomingReleases';
import { VideoCardVod } from '../cards/VideoCardVod';

/** Props shared by all cards in a list. */
export interface CardList {
  /** The stored row's id; empty for a plain list. */
  bucketId: string;
  componentId?: string;
  adConfig?: AdConfig;
  contentContext?: WatchContext[];
  isPoster: boolean;
  metadataDisplayMode: string;
  playlistId?: ContentId;
  seasonId?: ContentId;
  relatedVideoPayload: RelatedVideoPayload;
  shouldPlayOffline?: boolean;
  numColumns: number;
  windowWidth: number;
}

interface ListCardProps {
  item: ContentItem;
  itemIndex: number;
  list: CardList;
}

/** Cards fill the window width, minus the page margins and the gutters between them. */
function getCardWidth({ numColumns, windowWidth }: CardList): number {
  const free = windowWidth - 2 * Style.CONTENT_PADDING - Style.GUTTER * (numColumns - 1);
  return free / numColumns;
}

function getVideoCardProps({ item, itemIndex, list }: ListCardProps) {
  return {
    accessLevel: item.accessLevel ?? AccessTypes.GRANTED,
    adConfig: list.adConfig,
    componentId: list.componentId,
    id: item.id,
    itemIndex,
    playlistId: list.playlistId,
    relatedVideoPayload: list.relatedVideoPayload,
    seasonId: list.seasonId,
    shouldPlayOffline: list.shouldPlayOffline,
    testID: `${item.type}-${itemIndex}`,
    title: item.title,
    type: item.type,
  };
}

function LiveCard(props: ListCardProps) {
  const { item, list } = props;
  const programme = item.programmingInfo?.currentProgramme;
  const maxWidth = (list.windowWidth * (isTablet ? 0.8 : 1)) / list.numColumns;
  return (
    <View style={{ width: getCardWidth(list) + 2 * Style.CARD_GAP }}>
      {/* The card has its own margin. */}
      <View style={{ maxWidth, marginHorizontal: Style.CARD_GAP - Style.PADDING }}>
        <DetailedVideoCardLive
          {...getVideoCardProps(props)}
          isAudioOnly={item.audioOnly}
          programme={programme}
          showLiveBadge={item.displayLiveBadge === DisplayLiveBadge.DISPLAY}
          thumbnailUrl={programme?.thumbnailUrl || item.thumbnailUrl}
        />
      </View>
    </View>
  );
}

function getCollectionCardProps({ item, itemIndex, list }: ListCardProps) {
  const width = getCardWidth(list);
  return {
    coverUrl: item.coverUrl,
    description: item.description,
    placeholder: getCardPlaceholder({ isPlaylist: true, isPoster: list.isPoster }),
    posterUrl: item.posterUrl,
    smallCoverUrl: item.smallCoverUrl,
    testID: `${item.type}-${itemIndex}`,
    thumbnailHeight: (width / 16) * 9,
    thumbnailWidth: width,
    title: item.title,
    titleUrl: item.titleUrl,
    upcomingReleaseTag: getUpcomingReleaseTag(getComputedReleaseForContent(item)),
  };
}

/** Renders the card for an item's type, or nothing for unsupported types. */
export function SectionListCard(props: ListCardProps) {
  const { item, itemIndex, list } = props;
  const { adConfig, componentId, metadataDisplayMode } = list;
  const width = getCardWidth(list);
  const placeholder = getCardPlaceholder({ isPoster: list.isPoster });

  if (isContentSectionLink(item)) {
    return (
      <SectionCard
        bucketId={list.bucketId}
        componentId={componentId}
        id={item.id}
        itemIndex={itemIndex}
        metadataDisplayMode={metadataDisplayMode}
        sectionName={item.sectionName ?? ''}
        testID={`${item.type}-${itemIndex}`}
        thumbnailUrl={item.thumbnailUrl}
        title={item.title}
      />
    );
  }
  if (isContentDataFeed(item)) {
    return (
      <NewsCard
        cardWidth={width}
        componentId={componentId}
        feedName={item.feedName}
        itemId={item.id}
        placeholder={placeholder}
        pubDate={item.pubDate}
        thumbnailUrl={item.thumbnailUrl}
        title={item.title}
      />
    );
  }
  if (isContentLive(item)) return <LiveCard {...props} />;
  if (isContentVod(item)) {
    return (
      <VideoCardVod
        {...getVideoCardProps(props)}
        contentContext={list.contentContext}
        duration={item.duration}
        isDownloadable={item.isDownloadable}
        maxHeight={item.maxHeight}
        metadataDisplayMode={metadataDisplayMode}
        placeholder={placeholder}
        posterUrl={item.posterUrl}
        thumbnailHeight={(width / 16) * 9}
        thumbnailUrl={item.thumbnailUrl}
        thumbnailWidth={width}
        watchProgress={item.watchProgress}
      />
    );
  }
  if (isContentVodSeason(item)) {
    const season = { seasonId: item.id, selectedSeriesId: item.series?.seriesId };
    return (
      <PlaylistCard
        {...getCollectionCardProps(props)}
        cardCountType={PlaylistType.SEASON}
        contentCount={item.episodeCount}
        onPress={() => void navigateToSeason(componentId, season)}
      />
    );
  }
  if (isContentPlaylist(item)) {
    const tracking = { bucketTitle: adConfig?.row };
    return (
      <PlaylistCard
        {...getCollectionCardProps(props)}
        cardCountType={item.playlistType}
        contentCount={item.vodCount}
        footerHeight={0}
        metadataDisplayMode={metadataDisplayMode}
        onPress={() => navigateToPlaylist(componentId, { playlistInfo: { ...item } }, tracking)}
      />
    );
  }
  return null;
}
