import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { TopBarBackdrop } from '#/components/frame/TopBarBackdrop';
import { ProgressiveImage } from '#/components/images/ProgressiveImage';
import { Loader } from '#/components/Loader';
import { PageScroll, PageScrollContext } from '#/components/lists/PageScroll';
import type { ContentId } from '#/content/types';
import { gradientFrom } from '#/lib/colors/gradientFrom';
import { LinearGradient } from '#/platform/gradient';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { getDeviceWidth, getImageHeight } from '#/theme/deviceLayout';
import { Images } from '#/theme/images/Images';
import { Style } from '#/theme/Style';
import { useBackgroundColor } from '#/theme/useBackgroundColor';
import { useCoverSizes } from './useCoverSizes';
import { LOADER_HEIGHT, useEndOfPage } from './useEndOfPage';

export interface ParallaxWrapperProps {
  /** The content id. Changing it resets pagination. */
  id?: ContentId;
  /** The cover image URL. */
  image?: string;
  /** Replaces the cover image. */
  CoverComponent?: ReactNode;
  onEndReached?: () => void;
  /** Renders more of the content. Called while little of it is left below the window. */
  renderMore?: () => void;
  isFetchingNext?: boolean;
  children?: ReactNode;
}

const FADE = 500;
/** Pixel ratio to request, for high-density screens. */
const DENSITY = 2;

function Cover({ image, height }: { image?: string; height: number }) {
  const width = DENSITY * getDeviceWidth();
  return (
    <ProgressiveImage
      height={getImageHeight(width)}
      placeholder={Images.playlistPlaceholder}
      resizeMode="cover"
      source={image ? { uri: image } : Images.playlistPlaceholder}
      style={{ width: '100%', height }}
      width={width}
    />
  );
}

/** A scrolling page with a parallax cover that zooms on overscroll and fades out. */
export function ParallaxWrapper({
  id,
  image,
  CoverComponent,
  onEndReached,
  renderMore,
  isFetchingNext = false,
  children,
}: ParallaxWrapperProps) {
  const background = useBackgroundColor();
  const reducesMotion = useReducedMotion();
  const { top } = useSafeAreaInsets();
  const { height: screen } = useWindowDimensions();
  const { coverHeight: height } = useCoverSizes();
  const end = useEndOfPage({ id, isFetchingNext, onEndReached, renderMore });

  const offset = useSharedValue(0);
  const entry = useSharedValue(0);
  useEffect(() => {
    entry.set(withTiming(1, { duration: FADE }));
  }, [entry]);

  const [scroll] = useState(() => ({ page: new PageScroll(), isBehindTopBar: true }));
  const onScroll = (y: number, content: number, visible: number) => {
    scroll.page.offset.set(y);
    end.onScroll(y, content, visible);
  };
  const scrollHandler = useAnimatedScrollHandler(
    ({ contentOffset, contentSize, layoutMeasurement }) => {
      offset.set(contentOffset.y);
      scheduleOnRN(onScroll, contentOffset.y, contentSize.height, layoutMeasurement.height);
    },
  );
  const entering = useAnimatedStyle(() => ({ opacity: entry.get() }));
  const coverPlace = useAnimatedStyle(() => {
    const y = offset.get();
    if (reducesMotion) return { opacity: entry.get(), transform: [{ translateY: -y }] };
    return {
      opacity: entry.get(),
      transform: [
        { translateY: interpolate(y, [0, screen], [0, -2 * height]) },
        { scale: interpolate(y, [-0.2 * screen, 0, screen], [1.2, 1, 1]) },
      ],
    };
  });
  const coverFade = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [-screen, 0, screen / 3], [1, 1, 0]),
  }));

  return (
    <View style={styles.page}>
      <Animated.View pointerEvents="none" style={[styles.cover, { top, height }, coverPlace]}>
        <Animated.View style={[StyleSheet.absoluteFill, coverFade]}>
          {CoverComponent ?? <Cover height={height} image={image} />}
        </Animated.View>
        <LinearGradient colors={gradientFrom(background)} style={StyleSheet.absoluteFill} />
      </Animated.View>
      <Animated.ScrollView
        contentInsetAdjustmentBehavior="never"
        onContentSizeChange={(_width, content) => end.onSize({ content })}
        onLayout={({ nativeEvent: { layout } }) => end.onSize({ visible: layout.height })}
        onScroll={scrollHandler}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        style={styles.page}
      >
        <Animated.View style={[styles.content, entering]}>
          <PageScrollContext value={scroll}>{children}</PageScrollContext>
        </Animated.View>
        {isFetchingNext && (
          <View style={styles.loader}>
            <Loader />
          </View>
        )}
      </Animated.ScrollView>
      <TopBarBackdrop offset={offset} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  cover: { position: 'absolute', start: 0, end: 0, overflow: 'hidden' },
  content: { paddingBottom: Style.PADDING },
  loader: { height: LOADER_HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
