import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { FightText, type FightTextProps } from '#/athletes/components/FightText';
import { useDidUpdateEffect } from '#/components/useDidUpdateEffect';

/** Pulses when its text changes. */
export function AnimatedText({ text, ...textProps }: FightTextProps & { text: string }) {
  const scale = useSharedValue(1);
  useDidUpdateEffect(() => {
    scale.set(withSequence(withTiming(1.18, { duration: 110 }), withTiming(1, { duration: 260 })));
  }, [text]);
  const pulse = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return (
    <Animated.View style={pulse}>
      <FightText {...textProps}>{text}</FightText>
    </Animated.View>
  );
}
