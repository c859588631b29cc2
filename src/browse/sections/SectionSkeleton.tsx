import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { TestIDs } from '#/base/TestIDs';
import { useDelayedFadeIn } from '#/components/animations/useDelayedFadeIn';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { Style } from '#/theme/Style';

interface SectionSkeletonProps {
  /** The page starts with a hero. */
  hasHero: boolean;
}

const TONE = hexToRGBA(Style.WHITE_COLOR, 0.07);
const TITLE_WIDTH = 140;

/** A CSS animation, so it keeps pulsing while the JS thread is busy. */
const breathing = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.5 } },
  animationDuration: '900ms',
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;

function Row({ width, height }: { width: number; height: number }) {
  const window = useWindowDimensions();
  const count = Math.ceil(window.width / width);
  return (
    <View style={styles.row}>
      <View style={styles.title} />
      <View style={styles.cards}>
        {Array.from({ length: count }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the placeholders are identical.
          <View key={index} style={[styles.card, { width, height }]} />
        ))}
      </View>
    </View>
  );
}

/** A loading skeleton that matches the page layout, so that nothing shifts when the rows arrive. */
export function SectionSkeleton({ hasHero }: SectionSkeletonProps) {
  const reducesMotion = useReducedMotion();
  const fadeIn = useDelayedFadeIn();
  const { height: windowHeight } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const { BUCKET_CARD_HEIGHT, BUCKET_CARD_WIDTH, HERO_SIZE } = Style;
  const rowHeight = BUCKET_CARD_HEIGHT + Style.GUTTER_BIGGER;
  const free = windowHeight - (hasHero ? HERO_SIZE : 0);
  return (
    <Animated.View
      accessible
      accessibilityLabel={getLabel(LABELS.loading)}
      role="progressbar"
      style={[styles.page, fadeIn]}
      testID={TestIDs.LOADER}
    >
      <Animated.View style={!reducesMotion && (breathing as object)}>
        {hasHero ? (
          <View style={[styles.hero, { height: HERO_SIZE }]} />
        ) : (
          <View style={{ height: top + Style.SCREEN_PADDING_TOP }} />
        )}
        {Array.from({ length: Math.max(1, Math.ceil(free / rowHeight)) }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the placeholders are identical.
          <Row height={BUCKET_CARD_HEIGHT} key={index} width={BUCKET_CARD_WIDTH} />
        ))}
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  hero: { marginBottom: Style.GUTTER_SMALL, backgroundColor: TONE },
  row: { marginVertical: Style.BUCKET_VERTICAL_MARGIN },
  title: {
    width: TITLE_WIDTH,
    height: Style.FONT_SIZE,
    marginTop: Style.GUTTER,
    marginBottom: Style.GUTTER_SMALL,
    marginHorizontal: Style.CONTENT_PADDING,
    borderRadius: Style.BORDER_RADIUS,
    backgroundColor: TONE,
  },
  cards: { flexDirection: 'row', paddingHorizontal: Style.CONTENT_PADDING - Style.CARD_GAP },
  card: {
    marginHorizontal: Style.CARD_GAP,
    borderRadius: Style.BORDER_RADIUS,
    backgroundColor: TONE,
  },
});
