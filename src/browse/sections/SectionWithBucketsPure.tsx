import { type RefObject, useRef } from 'react';
import type { FlatList, StyleProp, ViewStyle } from 'react-native';
import { TopBarBackdrop, useTopBarOffset } from '#/components/frame/TopBarBackdrop';
import type { NoResultsProps } from '#/components/NoResults';
import { useDidUpdateEffect } from '#/components/useDidUpdateEffect';
import type {
  BucketShortcuts,
  ContentRow,
  HeroRecord,
  Paging,
  SectionBackground as SectionBackgroundRecord,
} from '#/content/types';
import { ContentSection, EContentType, isBucketEPG } from '#/content/vocabulary';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { VideoEmbed, type VideoEmbedRef } from '#/player/embed/VideoEmbed';
import { Style } from '#/theme/Style';
import { Anchors } from '../heroes/Anchors';
import { HeroSlider } from '../heroes/HeroSlider';
import { useFirstFetch } from '../useFirstFetch';
import { BucketList } from './BucketList';
import { SectionBackground } from './SectionBackground';
import { useHeroVisibility } from './useHeroVisibility';
import { type NextPage, usePageJumps } from './usePageJumps';
import { useReturnToTop } from './useReturnToTop';
import { useWidgetFeed } from './useWidgetFeed';

export interface SectionWithBucketsPureProps {
  section: string;
  componentId: string;
  /** The hosting screen's name. */
  componentName: string;
  /** The screen's index in the tab bar. */
  tabIndex?: number;
  buckets: readonly ContentRow[];
  background?: SectionBackgroundRecord;
  bucketShortcuts?: BucketShortcuts;
  heroes?: readonly HeroRecord[];
  heroLayout?: string | null;
  /** Plays a channel of the guide row above the page. */
  hasBackgroundVideo?: boolean;
  isFetching: boolean;
  isOffline?: boolean;
  canSectionFetchMore: boolean;
  /** More rows failed to load. */
  hasNextPageError?: boolean;
  canBucketFetchMore?: (bucketId: string) => boolean;
  fetch: (isRefresh?: boolean) => void;
  fetchNext: (page: NextPage) => void;
  fetchMoreAnchors?: (lastSeen: Paging['lastSeen']) => void;
  showHero?: boolean;
  isSchedule?: boolean;
  noResults?: NoResultsProps;
  enableRefresh?: boolean;
  /** The list reaches under the top bar, instead of starting below something. */
  isBehindTopBar?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

interface GuideTopProps {
  guide: ContentRow;
  componentId: string;
  playerRef: RefObject<VideoEmbedRef | null>;
  scrollToCategory: (id: string | number, position: number) => void;
}

/** The embedded player for the guide's first channel, and the category anchors. */
function GuideTop({ guide, componentId, playerRef, scrollToCategory }: GuideTopProps) {
  const { categories = [], contentList } = guide;
  const [channel] = contentList;
  const own = categories.find(({ categoryId }) => categoryId === channel?.categoryId);
  return (
    <>
      <VideoEmbed
        adConfig={{ neighbourhood: own?.title }}
        componentId={componentId}
        id={channel?.eventId}
        ref={playerRef}
        thumbnailUrl={channel?.programmes?.[0]?.thumbnailUrl}
        type={EContentType.LIVE}
      />
      <Anchors
        anchors={categories.map(({ categoryId, title, iconUrl }) => ({
          id: categoryId,
          title: title || getLabel(LABELS.favourites),
          iconUrl,
        }))}
        scrollTo={scrollToCategory}
        withSpacing={false}
      />
    </>
  );
}

/** Renders a section page: shortcuts, heroes and rows. */
export function SectionWithBucketsPure({
  section,
  componentId,
  componentName,
  tabIndex,
  buckets,
  background,
  bucketShortcuts,
  heroes = [],
  heroLayout,
  hasBackgroundVideo = false,
  isFetching,
  isOffline = false,
  canSectionFetchMore,
  hasNextPageError,
  canBucketFetchMore,
  fetch,
  fetchNext,
  fetchMoreAnchors,
  showHero = true,
  isSchedule = false,
  noResults,
  enableRefresh,
  isBehindTopBar = true,
  contentContainerStyle,
}: SectionWithBucketsPureProps) {
  const list = useRef<FlatList<ContentRow>>(null);
  const player = useRef<VideoEmbedRef>(null);
  const { isHeroVisible, trackScroll } = useHeroVisibility();
  const topBar = useTopBarOffset();
  const jumps = usePageJumps({ list, buckets, bucketShortcuts, fetchNext });
  useWidgetFeed(isSchedule, buckets);
  const hasRequested = useFirstFetch(fetch);
  useDidUpdateEffect(() => {
    if (!isOffline && !buckets.length) fetch();
  }, [isOffline]);

  const adConfig = { iuLevelFour: section };
  const gradientColor = background?.colour;
  const [guide] = buckets;
  const isGuideFirst = isBucketEPG(guide);
  const anchors = bucketShortcuts?.items ?? [];
  const hasAnchors = !hasBackgroundVideo && anchors.length > 0;
  const hasHeroes = !hasBackgroundVideo && showHero && heroes.length > 0;
  const hasHeader = hasAnchors || hasHeroes;

  const header = hasHeader ? (
    <>
      {hasAnchors && (
        <Anchors
          anchors={anchors.map(({ exid, name, iconUrl }) => ({ id: exid, title: name, iconUrl }))}
          onEndReached={fetchMoreAnchors}
          paging={bucketShortcuts?.paging}
          scrollTo={jumps.scrollToBucket}
        />
      )}
      {hasHeroes && (
        <HeroSlider
          adConfig={adConfig}
          componentId={componentId}
          gradientColor={gradientColor}
          heroes={heroes}
          heroLayout={heroLayout}
          isVisible={isHeroVisible}
          withSpacing={!bucketShortcuts}
        />
      )}
    </>
  ) : undefined;
  const fixedTop = hasBackgroundVideo && isGuideFirst && guide && guide.contentList.length > 0 && (
    <GuideTop
      componentId={componentId}
      guide={guide}
      playerRef={player}
      scrollToCategory={jumps.scrollToCategory}
    />
  );

  const returnToTop = useReturnToTop({
    tabIndex,
    componentName,
    list,
    isBehindTopBar: isBehindTopBar && !fixedTop,
  });

  return (
    <>
      {background && <SectionBackground background={background} />}
      <BucketList
        {...returnToTop}
        adConfig={adConfig}
        buckets={buckets}
        canBucketFetchMore={canBucketFetchMore}
        canSectionFetchMore={canSectionFetchMore}
        componentId={componentId}
        contentContainerStyle={[
          isBehindTopBar && !hasHeader && !fixedTop && { paddingTop: Style.SCREEN_PADDING_TOP },
          contentContainerStyle,
        ]}
        enableRefresh={enableRefresh}
        FixedTopComponent={fixedTop}
        fetch={fetch}
        fetchNext={fetchNext}
        gradientColor={gradientColor}
        hasNextPageError={hasNextPageError}
        isBucketListEPGOnly={isGuideFirst && buckets.length === 1}
        // Before the first request the page is loading, not empty.
        isFetching={isFetching || !hasRequested}
        isHeroExpected={showHero && section === ContentSection.HOME}
        isSchedule={isSchedule}
        ListComponentHeader={header}
        noResults={noResults}
        onContentSizeChange={jumps.repeatJump}
        onScroll={event => {
          trackScroll(event);
          topBar.onScroll(event);
        }}
        onScrollBeginDrag={jumps.cancelJump}
        onScrollToIndexFailed={jumps.scrollToUnmeasuredRow}
        playerRef={player}
        onListRef={instance => {
          list.current = instance;
        }}
      />
      {isBehindTopBar && !fixedTop && (
        <TopBarBackdrop color={gradientColor} offset={topBar.offset} />
      )}
    </>
  );
}
