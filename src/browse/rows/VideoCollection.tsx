import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { StorageKeys } from '#/base/StorageKeys';
import { navigateToVideoIfHasAccess } from '#/components/access/navigateToVideoIfHasAccess';
import { Button } from '#/components/Button';
import { ContentLoader } from '#/components/ContentLoader';
import type { NoResultsProps } from '#/components/NoResults';
import { contentKey } from '#/content/transformers/normalizeContent';
import type { ContentId, ContentItem, SocialSharingDetail, WatchContext } from '#/content/types';
import { WatchStatus } from '#/content/vocabulary';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { shareContent } from '#/navigation/share/shareContent';
import { usePageTitle } from '#/platform/pageTitle';
import type { AdConfig, RelatedVideoPayload } from '#/player/video/types';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { ButtonIcon } from '../buttons/ButtonIcon';
import { DetailedCard } from '../cards/detailed/DetailedCard';
import { transformDetailedCardData } from '../cards/detailed/transformDetailedCardData';
import { getComputedReleaseForContent, getUpcomingReleaseTag } from '../cards/upcomingReleases';
import { COLLECTION_BUTTON_SIZE, ContentDescription } from '../collections/ContentDescription';
import { ParallaxWrapper } from '../collections/ParallaxWrapper';
import { useCoverSizes } from '../collections/useCoverSizes';
import type { CtaData } from '../heroes/cta';
import { NearbyRows } from './NearbyRows';
import { useRowPortions } from './useRowPortions';

export interface VideoCollectionProps {
  /** Undefined while loading. */
  content?: readonly ContentItem[];
  title?: string;
  description?: string;
  tags?: string[];
  cta?: CtaData;
  coverUrl?: string;
  /** Replaces the cover image. */
  CoverComponent?: ReactNode;
  /** Rendered below the description. */
  HeaderComponent?: ReactNode;
  /** Rendered below the last video. */
  FooterComponent?: ReactNode;
  /** "PLAYLIST", "MYLIST" or "WATCHLIST". */
  type?: string;
  /** The video to resume. */
  currentVod?: ContentItem;
  isFetching?: boolean;
  isFetchingNext?: boolean;
  noResults?: NoResultsProps;
  onEndReached?: () => void;
  onDelete?: (id: ContentId, type?: string) => void;
  componentId: string;
  contentContext?: WatchContext[];
  adConfig?: AdConfig;
  relatedVideoPayload: RelatedVideoPayload;
  /** Set for collections that can be shared and played in sequence. */
  playlistId?: ContentId;
  sharingDetail?: SocialSharingDetail;
  bucketTitle?: string;
  seasonId?: ContentId;
  watchlistId?: ContentId;
  watchlistOwnerId?: ContentId;
}

const TITLE_LINES = 3;
const DESCRIPTION_LINES = 6;

function getPlayLabel(type: string, { watchStatus }: ContentItem): string {
  const isNew = watchStatus === WatchStatus.NOT_AVAILABLE;
  if (type === 'MYLIST') return getLabel(isNew ? LABELS.play : LABELS.resume);
  return getLabel(isNew ? LABELS.startWatching : LABELS.continue);
}

/**
 * Returns the storage key that records that the swipe hint was shown. Most list types have no hint.
 */
function getSwipeHintKey(type: string): string | undefined {
  const keys: Record<string, string> = StorageKeys;
  return keys[`GUIDE_KEY_${type}_SWIPEABLE_ROW`];
}

function TitleRow({ title = '', type, playlistId, sharingDetail }: VideoCollectionProps) {
  const fontFamily = useRealm()?.theme.fonts.primaryName;
  const canShare = !!playlistId && SupportedFeatures.dynamic.enableSharing;
  return (
    <View style={styles.titleRow}>
      <QORText
        allowTextTransform
        ellipsizeMode="tail"
        numberOfLines={TITLE_LINES}
        role="heading"
        style={[styles.title, { fontFamily }]}
      >
        {title}
      </QORText>
      {canShare && (
        <ButtonIcon
          accessibilityLabel={getLabel(LABELS.share)}
          icon="Share"
          onPress={() => void shareContent({ ...sharingDetail, id: playlistId, title, type })}
          style={styles.share}
        />
      )}
    </View>
  );
}

interface CollectionRowProps
  extends Pick<VideoCollectionProps, 'componentId' | 'contentContext' | 'onDelete' | 'type'> {
  item: ContentItem;
  index: number;
  openVideo: (video: ContentItem, skipInterstitial: boolean) => void;
}

/** Memoised, so that a portion of rows doesn't render the earlier ones again. */
const CollectionRow = memo(function CollectionRow({
  componentId,
  contentContext,
  index,
  item,
  onDelete,
  openVideo,
  type = '',
}: CollectionRowProps) {
  const artworkPriority = useRealm()?.settings.artworkPriority;
  return (
    <DetailedCard
      accessLevel={item.accessLevel}
      bounceOnMountGuideKey={getSwipeHintKey(type)}
      description={item.description}
      hasDeleteButton
      id={item.id}
      index={index}
      onDelete={onDelete}
      type={item.type}
      upcomingReleaseTag={getUpcomingReleaseTag(getComputedReleaseForContent(item))}
      {...transformDetailedCardData({
        artworkPriority,
        componentId,
        contentContext,
        item,
        onPressVod: video => openVideo(video, false),
      })}
    />
  );
});

/** A collection's cover and its list of videos. */
export function VideoCollection(collection: VideoCollectionProps) {
  const { adConfig, componentId, content, contentContext, currentVod } = collection;
  const { relatedVideoPayload, type = 'PLAYLIST' } = collection;
  // The rows have their own background, which must not overlap the cover before it has faded out.
  const { overlap, textStart } = useCoverSizes();
  const [rowCount, renderMore] = useRowPortions(content?.length ?? 0);
  usePageTitle(collection.title);

  function openVideo(video: ContentItem, skipInterstitial: boolean) {
    const item = {
      adConfig,
      bucketTitle: collection.bucketTitle,
      contentContext,
      id: video.id,
      playlistId: collection.playlistId,
      relatedVideoPayload,
      seasonId: collection.seasonId,
      type: video.type,
      watchlistId: collection.watchlistId,
      watchlistOwnerId: collection.watchlistOwnerId,
      watchProgress: video.watchProgress,
    };
    void navigateToVideoIfHasAccess(componentId, item, { skipInterstitial, trackingPayload: {} });
  }

  return (
    <ParallaxWrapper
      CoverComponent={collection.CoverComponent}
      id={relatedVideoPayload.id}
      image={collection.coverUrl}
      isFetchingNext={collection.isFetchingNext}
      onEndReached={renderMore ? undefined : collection.onEndReached}
      renderMore={renderMore}
    >
      <View style={[styles.column, { marginTop: textStart }]}>
        <ContentLoader
          data={content}
          isLoading={collection.isFetching}
          noResults={collection.noResults}
        >
          <View style={[styles.header, { minHeight: overlap }]}>
            <TitleRow {...collection} type={type} />
            {currentVod && (
              <Button
                allowTextTransform={false}
                icon="Play"
                onPress={() => openVideo(currentVod, true)}
                style={styles.play}
                text={getPlayLabel(type, currentVod)}
                type={ButtonType.COLOR_MANAGEMENT_PRIMARY}
              />
            )}
            <ContentDescription
              adConfig={adConfig}
              bodyText={collection.description}
              componentId={componentId}
              cta={collection.cta}
              numberOfDescriptionLines={DESCRIPTION_LINES}
              relatedVideoPayload={relatedVideoPayload}
              tagline={collection.tags}
            />
          </View>
          {collection.HeaderComponent}
          <NearbyRows top={textStart}>
            {content?.slice(0, rowCount).map((item, index) => (
              <CollectionRow
                componentId={componentId}
                contentContext={contentContext}
                index={index}
                item={item}
                key={contentKey(item.type, item.id)}
                onDelete={collection.onDelete}
                openVideo={openVideo}
                type={type}
              />
            ))}
          </NearbyRows>
          {collection.FooterComponent}
        </ContentLoader>
      </View>
    </ParallaxWrapper>
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'center', width: '100%', maxWidth: Style.MAX_TABLET_CONTENT_WIDTH },
  header: { gap: Style.GUTTER_SMALL, paddingHorizontal: Style.CONTENT_PADDING },
  titleRow: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_TITLE },
  share: { marginStart: Style.GUTTER },
  play: {
    ...COLLECTION_BUTTON_SIZE,
    marginTop: Style.GUTTER - Style.GUTTER_SMALL,
    marginBottom: 0,
    marginHorizontal: 0,
  },
});
