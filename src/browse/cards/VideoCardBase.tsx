import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigateWithContentContext } from '#/components/access/navigateWithContentContext';
import { getSeasonEpisodeAccessibilityLabel } from '#/components/accessibility/spokenText';
import type { ContentId, ContentItem, WatchContext } from '#/content/types';
import { AccessTypes, DisplayMode } from '#/content/vocabulary';
import type { ImageSource } from '#/platform/image/types';
import type { AdConfig, RelatedVideoPayload } from '#/player/video/types';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { CardTouchable, unspoken } from './CardTouchable';
import { useCardTheme } from './cardTheme';
import { getCardMetadataConfig } from './getCardMetadataConfig';
import { getImageUrlByPriority } from './getImageUrlByPriority';
import { CardImage } from './pieces/CardImage';
import { CardMetadataFooter } from './pieces/CardMetadataFooter';
import { CardTitle } from './pieces/CardTitle';
import { getLockLabel, PadLock } from './pieces/PadLock';
import {
  getFooterDuration,
  getQualityBadge,
  getStatusBadge,
  type LabelledBadge,
} from './videoCardBadges';
import { WhereToWatch } from './WhereToWatch';

export interface VideoCardProps {
  /** Without `id` and `type`, a tap does nothing. */
  id?: ContentId;
  type?: string;
  /** A download button covers the corner of the quality badge. */
  hasDownloadButton?: boolean;
  title?: string;
  /** A second line on the artwork, in the regular card style. */
  description?: string;
  thumbnailUrl?: string;
  posterUrl?: string;
  titleImageUrl?: string;
  isPoster?: boolean;
  thumbnailWidth: number;
  thumbnailHeight: number;
  footerHeight?: number;
  placeholder?: ImageSource;
  metadataDisplayMode?: string;
  /** For cards in a double row, which have a smaller title and padlock. */
  half?: boolean;
  isVerticallyStacked?: boolean;
  accessLevel?: string;
  live?: boolean;
  isPremiere?: boolean;
  isPremiereCurrentlyLive?: boolean;
  upcomingReleaseTag?: string;
  vodCount?: number;
  seasonCount?: number;
  contentCount?: number;
  startDate?: number | string;
  /** Seconds. */
  duration?: number;
  /** The highest available vertical resolution. */
  maxHeight?: number;
  isAudioOnly?: boolean;
  localBroadcasters?: ContentItem['localBroadcasters'];
  /** Seconds. */
  watchProgress?: number;
  componentId?: string;
  adConfig?: AdConfig;
  bucketId?: ContentId;
  /** The row's index on the page and the card's index in the row. */
  bucketIndex?: number;
  itemIndex?: number;
  contentContext?: WatchContext[];
  playlistId?: ContentId;
  seasonId?: ContentId;
  relatedVideoPayload?: RelatedVideoPayload;
  shouldPlayOffline?: boolean;
  skipInterstitial?: boolean;
  /** Overrides the default action of opening the video. */
  onPress?: () => void;
  testID?: string;
  /** Rendered over the artwork. */
  children?: ReactNode;
}

function getScreenReaderLabel(
  title: string,
  accessLevel: string | undefined,
  badges: (LabelledBadge | undefined)[],
): string {
  return [
    getSeasonEpisodeAccessibilityLabel(title),
    getLockLabel(accessLevel),
    ...badges.map(badge => badge?.label),
  ]
    .filter(Boolean)
    .join(', ');
}

/** Opens the collection that the video belongs to, or the video itself. */
function openVideo(card: VideoCardProps): void {
  const { id, type } = card;
  if (id === undefined || !type) return;
  const item = {
    adConfig: card.adConfig,
    bucketTitle: card.adConfig?.row,
    contentContext: card.contentContext,
    id,
    playlistId: card.playlistId,
    relatedVideoPayload: card.relatedVideoPayload,
    seasonId: card.seasonId,
    shouldPlayOffline: card.shouldPlayOffline,
    type,
    watchProgress: card.watchProgress,
  };
  navigateWithContentContext(card.componentId, item, {
    skipInterstitial: card.skipInterstitial ?? false,
    trackingPayload: {
      accessLevel: card.accessLevel,
      bucketId: card.bucketId,
      bucketIndex: card.bucketIndex,
      itemIndex: card.itemIndex,
    },
  });
}

function Texts({ title, description, half, thumbnailWidth }: VideoCardProps) {
  const { isSmall } = useCardTheme();
  return (
    <View pointerEvents="none" style={[styles.texts, { width: thumbnailWidth }]}>
      <CardTitle half={half} numberOfLines={Style.BUCKET_CARD_TITLE_LINES} title={title} />
      {!isSmall && !!description && <CardTitle half={half} title={description} />}
    </View>
  );
}

/** Shows the local broadcaster of a geo-blocked event. */
function Broadcaster({ localBroadcasters }: VideoCardProps) {
  if (useRealm()?.geoBlockedContentDisplayMode !== DisplayMode.SHOW) return null;
  const [broadcaster] = localBroadcasters ?? [];
  return (
    <View pointerEvents="none" style={styles.broadcaster}>
      <WhereToWatch featured logoUrl={broadcaster?.logo} name={broadcaster?.name} />
    </View>
  );
}

/** Card for a video or event. */
export function VideoCardBase(card: VideoCardProps) {
  const { accessLevel, half = false, isPoster = false, thumbnailHeight, thumbnailWidth } = card;
  const artworkPriority = useRealm()?.settings.artworkPriority;
  const place = getCardMetadataConfig({
    metadataDisplayMode: card.metadataDisplayMode,
    isLive: card.live,
    isVodPoster: isPoster,
  });
  const status = getStatusBadge(card, place);
  const quality = getQualityBadge(card, place);
  const footerDuration = getFooterDuration(card, place);
  return (
    <CardTouchable
      label={getScreenReaderLabel(card.title ?? '', accessLevel, [status, quality, footerDuration])}
      onPress={() => (card.onPress ? card.onPress() : openVideo(card))}
      style={[styles.card, card.isVerticallyStacked && styles.stacked]}
      testID={card.testID}
    >
      <CardImage
        {...unspoken}
        hasGradient={place.isOverlayMetadata}
        height={thumbnailHeight}
        placeholder={card.placeholder}
        thumbnailUrl={getImageUrlByPriority({ ...card, artworkPriority })}
        width={thumbnailWidth}
      >
        {accessLevel === AccessTypes.GEOBLOCKED && <Broadcaster {...card} />}
        <PadLock accessLevel={accessLevel} half={half} scale={Style.BUCKET_CARD_PADLOCK_SCALE} />
        {place.showTopRightBadge && status?.badge}
        {place.showTopLeftBadge && quality?.badge}
        {place.isOverlayMetadata && <Texts {...card} />}
        {card.children}
      </CardImage>
      {place.isStackedMetadata && (
        <CardMetadataFooter
          badges={[status?.badge, quality?.badge, footerDuration?.badge]}
          half={half}
          height={card.footerHeight}
          title={card.title}
          width={thumbnailWidth}
        />
      )}
    </CardTouchable>
  );
}

const styles = StyleSheet.create({
  card: { margin: Style.CARD_GAP },
  stacked: { marginEnd: 0, marginBottom: Style.PADDING / 2 },
  texts: {
    position: 'absolute',
    bottom: 0,
    padding: Style.CARD_COMPONENT_CONTENT_PADDING,
    paddingBottom: Style.CARD_TITLE_TEXT_BOTTOM_PADDING,
  },
  broadcaster: {
    ...StyleSheet.absoluteFill,
    // Keeps the text readable over bright artwork.
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Style.CARD_COMPONENT_CONTENT_PADDING,
  },
});
