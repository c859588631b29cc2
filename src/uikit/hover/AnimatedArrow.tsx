import { useEffect } from 'react';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { Colors } from '#/lib/colors/Colors';
import { ArrowDownIcon } from '../icons/artwork/ArrowDownIcon';
import { startAnimation } from '../motion/startAnimation';

interface AnimatedArrowProps {
  isSelected?: boolean;
  fill?: string;
  size?: number;
}

const DURATION = 300;

/** An arrow that flips when its section expands. */
export function AnimatedArrow({
  isSelected = false,
  fill = Colors.GREY,
  size = 15,
}: AnimatedArrowProps) {
  const turn = useSharedValue(0);
  useEffect(() => {
    startAnimation(turn, isSelected ? 1 : 0, DURATION);
  }, [turn, isSelected]);
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.get() * 180}deg` }] }));
  return (
    <Animated.View style={turned}>
      <ArrowDownIcon fill={fill} height={size} width={size} />
    </Animated.View>
  );
}
