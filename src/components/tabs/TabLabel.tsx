import { useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, type ViewProps, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';
import { Touchable } from '../Touchable';
import type { TabStyles } from './tabStyles';

interface TabLabelProps {
  text: string;
  /** The underline's position: 0 is under the label; -1 and 1 are hidden on either side. */
  position: number;
  look: TabStyles;
  onPress(): void;
  onLayout?: ViewProps['onLayout'];
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const SLIDE = 300;
const SLOP = { top: 5, bottom: 5, left: 15, right: 15 };

/** The underline slides in and out, but jumps between the two hidden positions. */
function useUnderlineStyle(position: number) {
  const place = useSharedValue(position);
  const last = useRef(position);
  useEffect(() => {
    if (last.current === position) return;
    const isSeen = last.current === 0 || position === 0;
    last.current = position;
    place.set(isSeen ? withTiming(position, { duration: SLIDE }) : position);
  }, [place, position]);
  return useAnimatedStyle(() => ({ left: `${place.get() * 100}%` }));
}

export function TabLabel({
  text,
  position,
  look,
  onPress,
  onLayout,
  style,
  testID,
}: TabLabelProps) {
  const isSelected = position === 0;
  const place = useUnderlineStyle(position);
  return (
    <Touchable
      aria-selected={isSelected}
      hitSlop={SLOP}
      onLayout={onLayout}
      onPress={onPress}
      role="tab"
      style={[styles.label, style]}
      testID={testID}
    >
      <QORText allowTextTransform style={[look.headerItem, isSelected && look.headerItemActive]}>
        {text}
      </QORText>
      <Animated.View style={[look.headerItemContainerActive, place]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({ label: { paddingTop: Style.GUTTER_SMALL } });
