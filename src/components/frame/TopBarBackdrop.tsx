import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { Style } from '#/theme/Style';
import { useBackgroundColor } from '#/theme/useBackgroundColor';

/** The scroll offset at which the backdrop is opaque. */
const FADE_DISTANCE = 48;

/** Tracks a list's offset for `TopBarBackdrop`; it stops changing once the backdrop is opaque. */
export function useTopBarOffset() {
  const offset = useSharedValue(0);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    offset.set(Math.min(nativeEvent.contentOffset.y, FADE_DISTANCE));
  return { offset, onScroll };
}

interface TopBarBackdropProps {
  /** The scroll offset with which the backdrop fades in. Without it, it is always opaque. */
  offset?: SharedValue<number>;
  color?: string;
}

/** Fills the transparent top bar, so that scrolled text never collides with its buttons. */
export function TopBarBackdrop({ offset, color }: TopBarBackdropProps) {
  const background = useBackgroundColor();
  const fade = useAnimatedStyle(() => ({
    opacity: offset ? Math.max(0, Math.min(1, offset.get() / FADE_DISTANCE)) : 1,
  }));
  const height = useSafeAreaInsets().top + Style.NAVI_BAR_HEIGHT;
  return (
    <Animated.View
      pointerEvents="none"
      style={[styles.backdrop, { height, backgroundColor: color ?? background }, fade]}
    />
  );
}

const styles = StyleSheet.create({ backdrop: { position: 'absolute', top: 0, start: 0, end: 0 } });
