import {
  Fragment,
  type ReactElement,
  type ReactNode,
  useContext,
  useEffect,
  useState,
} from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useScreenReader, useSwitchControl } from '#/platform/assistance';
import { SideDrag } from '#/platform/sideDrag';
import { textDirection } from '#/platform/textDirection';
import { Style } from '#/theme/Style';
import { SwipeableRowContext } from './SwipeableRowContext';
import { useSwipeHint } from './useSwipeHint';

export interface SwipeableRowProps {
  /** The row's index in its list. */
  index: number;
  /** Actions that a swipe reveals at the end of the row. */
  rightElements: ReactElement[];
  /** The row has buttons for the same actions, which screen readers use instead. */
  isShortcut?: boolean;
  /** Storage key that records that the swipe hint was shown on this device. */
  bounceOnMountGuideKey?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const GLIDE = { duration: 220 };
/** Velocity, in points per second, at which a swipe counts regardless of distance. */
const FLING = 300;
const HINT_DELAY = 600;

const clamp = (value: number, most: number): number => {
  'worklet';
  return Math.min(Math.max(value, 0), most);
};

/** A row that reveals its actions on swipe. */
export function SwipeableRow({
  index,
  rightElements,
  isShortcut = false,
  bounceOnMountGuideKey,
  style,
  children,
}: SwipeableRowProps) {
  const { openedIndex, setOpenedIndex } = useContext(SwipeableRowContext.Context);
  const [isOpen, setOpen] = useState(false);
  const hasScreenReader = useScreenReader();
  const hasSwitchControl = useSwitchControl();
  const isAlwaysOpen = (hasScreenReader || hasSwitchControl) && !isShortcut;
  const width = rightElements.length * Style.SWIPEABLE_ROW_ELEMENT_WIDTH;
  const isUncovered = isOpen || isAlwaysOpen;

  const inwards = textDirection.isRTL ? 1 : -1;
  const restingOffset = useSharedValue(0);
  const drag = useSharedValue(0);
  const opening = useDerivedValue(() => clamp(restingOffset.get() + inwards * drag.get(), width));

  const settle = (opens: boolean) => restingOffset.set(withTiming(opens ? width : 0, GLIDE));
  const open = () => {
    setOpen(true);
    setOpenedIndex(index);
  };
  const handleRelease = (distance: number, speed: number) => {
    const reached = clamp(restingOffset.get() + inwards * distance, width);
    const opens = Math.abs(speed) > FLING ? inwards * speed > 0 : reached > width / 2;
    restingOffset.set(reached);
    drag.set(0);
    settle(opens);
    if (opens) open();
    else setOpen(false);
  };

  useEffect(() => {
    if (openedIndex !== index) setOpen(false);
  }, [openedIndex, index]);
  useEffect(() => {
    restingOffset.set(withTiming(isUncovered ? width : 0, GLIDE));
  }, [isUncovered, width, restingOffset]);
  const showsHint = index === 0 && width > 0;
  useSwipeHint(showsHint ? bounceOnMountGuideKey : undefined, () => {
    const peek = withDelay(HINT_DELAY, withTiming(width, GLIDE));
    restingOffset.set(withSequence(peek, withDelay(HINT_DELAY, withTiming(0, GLIDE))));
  });

  const contentPlace = useAnimatedStyle(() => ({
    transform: [{ translateX: inwards * opening.get() }],
  }));
  // Hidden actions sit under the row, since a browser would scroll to a focused element beside it.
  const elementsPlace = useAnimatedStyle(() => {
    const isHidden = opening.get() <= 0;
    const behindContent = isHidden ? 0 : -inwards * (width - opening.get());
    return { opacity: isHidden ? 0 : 1, transform: [{ translateX: behindContent }] };
  });

  if (!width) return <View style={style}>{children}</View>;
  return (
    <SideDrag
      drag={drag}
      isEnabled={!isAlwaysOpen}
      onRelease={handleRelease}
      style={[styles.row, style]}
    >
      <Animated.View style={[styles.content, contentPlace]}>{children}</Animated.View>
      <Animated.View
        aria-hidden={isShortcut}
        // Keyboard focus reaches the actions without a swipe.
        onBlur={() => setOpen(false)}
        onFocus={open}
        style={[styles.elements, { width }, elementsPlace]}
      >
        {rightElements.map((element, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the order is fixed.
          <Fragment key={position}>{element}</Fragment>
        ))}
      </Animated.View>
    </SideDrag>
  );
}

const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  content: { zIndex: 1 },
  elements: { position: 'absolute', top: 0, bottom: 0, end: 0, flexDirection: 'row' },
});
