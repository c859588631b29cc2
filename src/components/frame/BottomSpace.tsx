import { useEffect } from 'react';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { SizeAnimation } from '#/components/animations/SizeAnimation';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';

const COLOR_DURATION = 300;

/** Fills the bottom safe area on phones without a home button. */
export function BottomSpace({
  visible,
  isPrimaryColor,
}: {
  visible: boolean;
  isPrimaryColor: boolean;
}) {
  const { bottom } = useSafeAreaInsets();
  const primary = useRealm()?.theme.colors.primary;
  const progress = useSharedValue(isPrimaryColor ? 1 : 0);
  useEffect(() => {
    progress.set(withTiming(isPrimaryColor ? 1 : 0, { duration: COLOR_DURATION }));
  }, [isPrimaryColor, progress]);
  const range = [useSurfaceColor(), primary ?? Style.BLACK_COLOR];
  const color = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(progress.get(), [0, 1], range),
  }));

  if (!bottom) return null;
  return (
    <SizeAnimation nullWhenHidden visible={visible} y={bottom}>
      <Animated.View style={[{ width: '100%', height: bottom }, color]} />
    </SizeAnimation>
  );
}
