import { type ReactNode, useRef } from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  type TextInputInstance,
  useWindowDimensions,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSelector } from 'react-redux';
import { isIos } from '#/base/deviceType';
import { AppSelectors } from '#/base/state/app/selectors';
import type { RootState } from '#/base/store';
import { AnimatedImage } from '#/components/images/AnimatedImage';
import { gradientFrom } from '#/lib/colors/gradientFrom';
import { LinearGradient } from '#/platform/gradient';
import { useKeyboardCover } from '#/platform/keyboard/useKeyboardCover';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { Images } from '#/theme/images/Images';
import { Style } from '#/theme/Style';
import { useBackgroundColor } from '#/theme/useBackgroundColor';
import { LandingScrollContext } from './LandingScrollContext';

interface LandingProps {
  children?: ReactNode;
  hasBackground?: boolean;
  /** Blurs the image, so that its details don't run through a form. */
  isBackgroundBlurred?: boolean;
  isScrollable?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Space kept below a focused input, for its error and the control that follows. */
const REVEAL_MARGIN = 80;
const BLUR_RADIUS = 28;

const getIsCovered = (state: RootState) => AppSelectors.getState(state).isApplicationModalVisible;

function Background({ isBlurred }: { isBlurred: boolean }) {
  // The realm may have replaced the image since the last render.
  'use no memo';
  const { height } = useWindowDimensions();
  const color = useBackgroundColor();
  return (
    <View style={[styles.background, { height }]}>
      <AnimatedImage
        blurRadius={isBlurred ? BLUR_RADIUS : undefined}
        source={Images.landingBg}
        style={StyleSheet.absoluteFill}
      />
      <LinearGradient colors={gradientFrom(color, [0, 1])} style={StyleSheet.absoluteFill} />
      <LinearGradient
        colors={gradientFrom(color, [0, 0.5])}
        end={{ x: 0, y: 0 }}
        start={{ x: 1, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

/** Ends above the keyboard, and scrolls the focused input into what is left. */
function KeyboardAwareScrollView({ children }: { children?: ReactNode }) {
  const frame = useRef<ViewInstance>(null);
  const scrollView = useRef<ScrollViewInstance>(null);
  const content = useRef<ViewInstance>(null);
  const focused = useRef<TextInputInstance | null>(null);
  const viewport = useRef({ offset: 0, height: 0 });
  const cover = useKeyboardCover(frame);
  const aboveKeyboard = useAnimatedStyle(() => ({ paddingBottom: cover.get() }));

  const reveal = (input: TextInputInstance | null) => {
    focused.current = input;
    if (!input || !content.current) return;
    input.measureLayout(content.current, (_x, top, _width, height) => {
      const y = top + height + REVEAL_MARGIN - viewport.current.height;
      if (y > viewport.current.offset) scrollView.current?.scrollTo({ y });
    });
  };

  const scrollToTop = () => scrollView.current?.scrollTo({ y: 0, animated: false });

  return (
    <View collapsable={false} ref={frame} style={styles.fill}>
      <Animated.View style={[styles.fill, aboveKeyboard]}>
        <ScrollView
          contentContainerStyle={styles.grow}
          keyboardDismissMode={isIos ? 'interactive' : 'none'}
          keyboardShouldPersistTaps="handled"
          onLayout={({ nativeEvent }) => {
            viewport.current.height = nativeEvent.layout.height;
            reveal(focused.current);
          }}
          onScroll={({ nativeEvent }) => {
            viewport.current.offset = nativeEvent.contentOffset.y;
          }}
          ref={scrollView}
          scrollEventThrottle={64}
        >
          <View collapsable={false} ref={content} style={styles.grow}>
            <LandingScrollContext value={{ reveal, scrollToTop }}>{children}</LandingScrollContext>
          </View>
        </ScrollView>
      </Animated.View>
    </View>
  );
}

/** The background and scroll container of the sign-in screens. */
export function Landing({
  children,
  hasBackground = true,
  isBackgroundBlurred = false,
  isScrollable = true,
  style,
}: LandingProps) {
  const isCovered = useSelector(getIsCovered);
  // Content starts below the transparent top bar, so that it never scrolls under its button.
  const paddingTop = useSafeAreaInsets().top + Style.NAVI_BAR_HEIGHT;
  return (
    <View aria-hidden={isCovered} style={[styles.screen, { paddingTop }, style]}>
      {hasBackground && <Background isBlurred={isBackgroundBlurred} />}
      {isScrollable ? <KeyboardAwareScrollView>{children}</KeyboardAwareScrollView> : children}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  background: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    minHeight: '100%',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  fill: { flex: 1 },
  grow: { flexGrow: 1 },
});
