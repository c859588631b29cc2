import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { isE2E } from '#/base/environment';
import { Icon } from '#/components/images/Icon';
import { Style } from '#/theme/Style';
import { useBackgroundColor } from '#/theme/useBackgroundColor';

const ICON_SIZE = 20;
const SIZE = 30;
const DELAY = 400;
const DURATION = 1600;
/** The progress at which all layers are visible. */
const MIDPOINT = 50;

/** Each layer appears after the previous one and disappears before it. */
function Layer({ index, progress }: { index: number; progress: SharedValue<number> }) {
  const start = index * 10;
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(
      progress.get(),
      [start, start + 10, 90 - start, 100 - start],
      [0, 1, 1, 0],
      'clamp',
    ),
  }));
  return (
    <Animated.View style={[styles.layer, fade]}>
      <Icon
        fill={Style.ERROR_COLOR}
        height={ICON_SIZE}
        icon={`LiveStatAnimation${index + 1}`}
        width={ICON_SIZE}
      />
    </Animated.View>
  );
}

/** Marks the fight that is on now. */
export function LiveStatAnimation() {
  const backgroundColor = useBackgroundColor();
  const isStill = useReducedMotion() || isE2E();
  const progress = useSharedValue(isStill ? MIDPOINT : 0);
  useEffect(() => {
    if (isStill) return undefined;
    progress.set(withRepeat(withDelay(DELAY, withTiming(100, { duration: DURATION })), -1));
    return () => cancelAnimation(progress);
  }, [isStill, progress]);
  return (
    <View style={[styles.disc, { backgroundColor }]}>
      {[0, 1, 2].map(index => (
        <Layer index={index} key={index} progress={progress} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
