import {
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { TestIDs } from '#/base/TestIDs';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

interface DotProps {
  index: number;
  color: string;
  scrollX: SharedValue<number>;
  slideWidth: number;
}

function Dot({ index, color, scrollX, slideWidth }: DotProps) {
  // A worklet can't read `Style`: class instances throw on the UI thread.
  const grey = Style.GREY_COLOR;
  const animatedStyle = useAnimatedStyle(() => {
    const x = scrollX.get();
    const places = [(index - 1) * slideWidth, index * slideWidth, (index + 1) * slideWidth];
    return {
      opacity: interpolate(x, places, [0.4, 1, 0.4], Extrapolation.CLAMP),
      backgroundColor: interpolateColor(x, places, [grey, color, grey]),
      transform: [{ scale: interpolate(x, places, [0.9, 1.2, 0.9], Extrapolation.CLAMP) }],
    };
  });
  return <Animated.View style={[styles.dot, animatedStyle]} testID={TestIDs.SLIDER_INDICATOR} />;
}

interface SlideIndicatorProps {
  /** The name of a theme colour. */
  activeColor?: 'primary' | 'secondary';
  dataLength: number;
  scrollX: SharedValue<number>;
  /** Defaults to the window width. */
  slideWidth?: number;
  style?: StyleProp<ViewStyle>;
}

/** Pagination dots that highlight the current slide and animate with the swipe. */
export function SlideIndicator({
  activeColor = 'primary',
  dataLength,
  scrollX,
  slideWidth,
  style,
}: SlideIndicatorProps) {
  const window = useWindowDimensions();
  const color = useRealm()?.theme.colors[activeColor] ?? Style.WHITE_COLOR;
  return (
    <View aria-hidden pointerEvents="none" style={[styles.row, style]}>
      {Array.from({ length: dataLength }, (_, index) => (
        <Dot
          color={color}
          index={index}
          // biome-ignore lint/suspicious/noArrayIndexKey: dots are identified by their index.
          key={index}
          scrollX={scrollX}
          slideWidth={slideWidth ?? window.width}
        />
      ))}
    </View>
  );
}

const SIZE = Style.HERO_SLIDER_INDICATOR_SIZE;

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    bottom: Style.HERO_SLIDER_INDICATOR_OFFSET,
    start: 0,
    end: 0,
    flexDirection: 'row',
    justifyContent: 'center',
  },
  dot: { width: SIZE, height: SIZE, marginHorizontal: 5, borderRadius: SIZE / 2 },
});
