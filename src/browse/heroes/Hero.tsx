import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSelector } from 'react-redux';
import { SectionEvents } from '#/analytics/events';
import { isAndroid, isTablet } from '#/base/deviceType';
import { PlayerStateSelectors } from '#/base/state/player/selectors';
import type { RootState } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { ImageGradient } from '#/components/ImageGradient';
import { ProgressiveImage } from '#/components/images/ProgressiveImage';
import type { HeroRecord } from '#/content/types';
import { CtaLinkTypes } from '#/content/vocabulary';
import { textDirection } from '#/platform/textDirection';
import type { AdConfig } from '#/player/video/types';
import { Style } from '#/theme/Style';
import { getButtonCtaTrackingData, HERO_BUCKET_ID, toCtaData } from './cta';
import { HeroBackground } from './HeroBackground';
import { HeroScrim } from './HeroScrim';
import { HeroText } from './HeroText';
import { getHeroPlacements } from './heroPlacements';
import { useButtonCTAProps } from './useButtonCTAProps';
import { useIsScreenShown } from './useIsScreenShown';

export interface HeroProps {
  data: HeroRecord;
  componentId: string;
  adConfig?: AdConfig;
  /** The page's background colour. */
  gradientColor?: string;
  heroWidth: number;
  imageHeight: number;
  /** The slide's index in reading order. */
  itemIndex: number;
  isCurrentSlide: boolean;
  /** Whether the app is in the background. */
  isInBackground: boolean;
  /** Whether the page's hero area is visible. */
  isVisible: boolean;
  /** The slider's scroll offset from the first slide. */
  scrollX?: SharedValue<number>;
}

export type HeroButton = NonNullable<ReturnType<typeof useButtonCTAProps<{ testID: string }>>>;

const ENTRY = { duration: 500 };
const ENTRY_SHIFT = -5;

function useHeroButton(
  { data, componentId, adConfig, itemIndex }: HeroProps,
  description: unknown,
  identity: { name: string; testID: string },
): HeroButton | undefined {
  const cta = toCtaData(description);
  return useButtonCTAProps({
    adConfig,
    componentId,
    data: cta,
    testID: identity.testID,
    trackingData: {
      ...getButtonCtaTrackingData(cta),
      animatedBackgroundEntityId: data.background?.animatedBackground?.entityId,
      bucketId: HERO_BUCKET_ID,
      gridPosition: itemIndex,
      name: identity.name,
    },
  });
}

/** The preview may go full screen only if it is the content that the primary button opens. */
function isFullScreenAllowed({ background, primaryButton }: HeroRecord): boolean {
  const entityId = background?.animatedBackground?.entityId;
  const { type, event } = toCtaData(primaryButton)?.link ?? {};
  return Boolean(entityId) && type === CtaLinkTypes.CONTENT && event?.id === entityId;
}

/**
 * While swiping, the text fades out before the next slide arrives and the image moves with
 * parallax.
 */
function useSwipeMotion({ scrollX, heroWidth, itemIndex }: HeroProps) {
  const reducesMotion = useReducedMotion();
  const third = heroWidth / 3;
  const before = (itemIndex - 1) * heroWidth;
  const here = itemIndex * heroWidth;
  const after = (itemIndex + 1) * heroWidth;
  const shift = textDirection.isRTL ? -third : third;
  const fade = useAnimatedStyle(() => {
    if (!scrollX) return {};
    const places = [before + third, here, after - third];
    return { opacity: interpolate(scrollX.get(), places, [0, 1, 0], Extrapolation.CLAMP) };
  });
  const parallax = useAnimatedStyle(() => {
    if (!scrollX || reducesMotion) return {};
    const x = scrollX.get();
    const translateX = interpolate(
      x,
      [before, here, after],
      [-shift, 0, shift],
      Extrapolation.CLAMP,
    );
    return { transform: [{ translateX }] };
  });
  return { fade, parallax };
}

function useEntry(heroWidth: number) {
  const entry = useSharedValue(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: reruns the entry animation when the width changes.
  useEffect(() => {
    entry.set(withTiming(1, ENTRY));
  }, [heroWidth, entry]);
  return useAnimatedStyle(() => ({
    opacity: entry.get(),
    transform: [{ translateY: (1 - entry.get()) * ENTRY_SHIFT }],
  }));
}

/** A full-width hero with a video preview behind its text. */
export function Hero(props: HeroProps) {
  const { data, componentId, gradientColor, heroWidth, imageHeight } = props;
  const { background = {}, title } = data;
  const { scale } = useWindowDimensions();
  const isPlayerActive = useSelector(
    (state: RootState) => PlayerStateSelectors.getState(state).isPlayerActive,
  );
  const isScreenShown = useIsScreenShown(componentId);
  const { fade, parallax } = useSwipeMotion(props);
  const entering = useEntry(heroWidth);
  const primary = useHeroButton(props, data.primaryButton, {
    name: SectionEvents.CTA_PRIMARY,
    testID: TestIDs.HERO_PRIMARY_BUTTON,
  });
  const secondary = useHeroButton(props, data.secondaryButton, {
    name: SectionEvents.CTA_SECONDARY,
    testID: TestIDs.HERO_SECONDARY_BUTTON,
  });
  const isSeen = props.isVisible && props.isCurrentSlide && isScreenShown;
  const uri = (!isTablet && background.portraitImageUrl) || background.imageUrl;
  const placements = getHeroPlacements(data);

  return (
    <View
      accessibilityLabel={isAndroid ? title : undefined}
      key={heroWidth}
      role="group"
      style={[styles.slide, { width: heroWidth }]}
    >
      <Animated.View
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        style={[styles.image, { height: imageHeight }, parallax]}
      >
        <HeroBackground
          animatedBackground={background.animatedBackground}
          fireFullScreen={primary?.createOnPress(true)}
          height={imageHeight}
          isFullScreenAllowed={isFullScreenAllowed(data)}
          isVisible={isSeen && !props.isInBackground && !isPlayerActive}
          renderGradients={() => (
            <ImageGradient
              color={gradientColor}
              gradientBottom={background.gradientBottom}
              gradientLeft={background.gradientLeft}
              gradientRight={background.gradientRight}
              gradientTop={background.gradientTop}
              height={imageHeight}
            />
          )}
        >
          <ProgressiveImage
            height={imageHeight * scale}
            source={uri ? { uri } : undefined}
            style={{ width: heroWidth, height: imageHeight }}
            width={heroWidth * scale}
          />
        </HeroBackground>
      </Animated.View>
      <HeroScrim alignmentVertical={data.alignmentVertical} color={gradientColor} />
      <Animated.View style={[styles.content, placements.content, entering]}>
        <Animated.View style={[placements.block, fade]}>
          <HeroText data={data} heroWidth={heroWidth} primary={primary} secondary={secondary} />
        </Animated.View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  slide: { marginBottom: Style.GUTTER_SMALL, overflow: 'hidden' },
  /** Visible until the image has loaded. */
  image: { backgroundColor: Style.DARK_BACKGROUND_COLOR },
  content: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    paddingTop: Style.CONTENT_PADDING,
    paddingHorizontal: Style.CONTENT_PADDING,
  },
});
