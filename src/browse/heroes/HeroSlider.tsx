import { useDeferredValue, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { type SharedValue, useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useSelector } from 'react-redux';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { HeroEvents } from '#/analytics/events';
import { isAndroid } from '#/base/deviceType';
import { TestIDs } from '#/base/TestIDs';
import { HeroLayoutType } from '#/content/pageVocabulary';
import type { HeroRecord } from '#/content/types';
import { useAppState } from '#/platform/appState/useAppState';
import { PagedScroll } from '#/platform/pagedScroll';
import { useSafeAreaInsets } from '#/platform/safeArea';
import type { AdConfig } from '#/player/video/types';
import { AccountSelectors } from '#/profiles/account/selectors';
import { Style } from '#/theme/Style';
import { Hero } from './Hero';
import { HeroCard } from './HeroCard';
import { SlideIndicator } from './SlideIndicator';
import { useDisplayAnimatedBackground } from './useDisplayAnimatedBackground';

interface HeroSliderProps {
  heroes?: readonly HeroRecord[];
  /** A `HeroLayoutType` value. Defaults to full-screen heroes. */
  heroLayout?: string | null;
  componentId: string;
  adConfig?: AdConfig;
  gradientColor?: string;
  /** False once the heroes are scrolled mostly out of view. */
  isVisible: boolean;
  /** Adds top spacing for the status bar. */
  withSpacing?: boolean;
}

const CARD_INSET = Style.CONTENT_PADDING - Style.CARD_GAP;
const CARD_DOTS_HEIGHT = 30;

const isRenderable = ({ enabled, background }: HeroRecord): boolean =>
  Boolean(enabled && (background?.imageUrl || background?.portraitImageUrl));

/** Tracks an analytics event for each slide that the user stops on. */
function useSlideTracking(heroes: readonly HeroRecord[], isVisible: boolean) {
  const userPreferences = useSelector(AccountSelectors.getUserOrProfilePreferences);
  const { showAnimatedBackground } = useDisplayAnimatedBackground({ userPreferences, isVisible });
  const report = (position: number) => {
    const hero = heroes[position];
    if (!hero) return;
    const { entityId, entityType } = hero.background?.animatedBackground ?? {};
    AnalyticsManager.track(HeroEvents.SLIDE_DISPLAYED, {
      heroId: hero.heroId,
      heroPosition: position,
      heroTitle: hero.title,
      isAnimated: Boolean(entityId && entityType) && showAnimatedBackground,
    });
  };
  const isFirstReported = useRef(false);
  const reportFirst = useEffectEvent(() => {
    if (isFirstReported.current) return;
    isFirstReported.current = true;
    report(0);
  });
  const hasHeroes = heroes.length > 0;
  useEffect(() => {
    if (hasHeroes) reportFirst();
  }, [hasHeroes]);
  return report;
}

interface SlideProps extends Omit<HeroSliderProps, 'heroes' | 'heroLayout' | 'withSpacing'> {
  data: HeroRecord;
  heroWidth: number;
  isCard: boolean;
  isCurrentSlide: boolean;
  /** More than one swipe away, so only a spacer is rendered. */
  isFar: boolean;
  isInBackground: boolean;
  itemIndex: number;
  scrollX: SharedValue<number>;
}

function Slide({ isCard, isFar, ...slide }: SlideProps) {
  if (isFar) return <View style={{ width: slide.heroWidth }} />;
  return isCard ? <HeroCard {...slide} /> : <Hero {...slide} imageHeight={Style.HERO_SIZE} />;
}

/** The slide nearest to the scroll position, which a quick second swipe continues from. */
function useNearestSlide(scrollX: SharedValue<number>, width: number): number {
  const [nearest, setNearest] = useState(0);
  useAnimatedReaction(
    () => Math.round(scrollX.get() / width),
    (slide, previous) => {
      if (previous !== null && slide !== previous) scheduleOnRN(setNearest, slide);
    },
  );
  return nearest;
}

/** The hero carousel at the top of a page. */
export function HeroSlider({
  heroes = [],
  heroLayout,
  withSpacing = false,
  ...shared
}: HeroSliderProps) {
  const { top } = useSafeAreaInsets();
  const window = useWindowDimensions();
  const [settled, setSettled] = useState(0);
  const isInBackground = useAppState() !== 'active';
  // The first render has only the visible slide, so that the page appears sooner.
  const reach = useDeferredValue(1, 0);
  const scrollX = useSharedValue(0);
  const slides = heroes.filter(isRenderable);
  const current = Math.min(settled, slides.length - 1);
  const report = useSlideTracking(slides, shared.isVisible);
  const isScrollable = slides.length > 1;
  // An update can leave a single hero while another one was in view.
  useEffect(() => {
    if (isScrollable) return;
    scrollX.set(0);
    setSettled(0);
  }, [isScrollable, scrollX]);

  const isCard = heroLayout === HeroLayoutType.CARD_STYLE_HERO;
  const heroWidth = isCard ? window.width - 2 * CARD_INSET : window.width;
  const nearest = useNearestSlide(scrollX, heroWidth);
  const renderSlide = (data: HeroRecord, itemIndex: number) => (
    <Slide
      {...shared}
      data={data}
      heroWidth={heroWidth}
      isCard={isCard}
      isCurrentSlide={itemIndex === current}
      isFar={Math.min(Math.abs(itemIndex - current), Math.abs(itemIndex - nearest)) > reach}
      isInBackground={isInBackground}
      itemIndex={itemIndex}
      key={`hero_${data.heroId ?? itemIndex}`}
      scrollX={scrollX}
    />
  );

  if (!slides.length) return <View style={{ height: Style.NAVI_BAR_HEIGHT }} />;
  if (slides.length === 1) {
    return <View style={isCard && styles.single}>{slides.map(renderSlide)}</View>;
  }

  const settle = (position: number) => {
    if (position === current) return;
    report(position);
    setSettled(position);
  };
  const spacing = withSpacing && { marginTop: top };
  return (
    <View style={spacing}>
      <PagedScroll
        accessible={isAndroid}
        contentContainerStyle={isCard && styles.aboveDots}
        inset={isCard ? CARD_INSET : 0}
        offset={scrollX}
        onRest={settle}
        pageCount={slides.length}
        pageWidth={heroWidth}
        role="list"
        style={spacing}
        testID={TestIDs.HERO_SLIDER}
      >
        {slides.map(renderSlide)}
      </PagedScroll>
      <SlideIndicator
        activeColor={isCard ? 'secondary' : 'primary'}
        dataLength={slides.length}
        scrollX={scrollX}
        slideWidth={heroWidth}
        style={isCard && styles.lowDots}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  single: { paddingHorizontal: CARD_INSET },
  aboveDots: { paddingBottom: CARD_DOTS_HEIGHT },
  lowDots: { bottom: 0 },
});
