import type { Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';

export interface TouchableProps extends Omit<PressableProps, 'style'> {
  style?: StyleProp<ViewStyle>;
  /** How much of it is still seen while it is pressed. */
  activeOpacity?: number;
  ref?: Ref<View>;
}

/** Anything that can be pressed and says so by dimming. */
export function Touchable({
  style,
  activeOpacity = 0.6,
  role = 'button',
  ...pressableProps
}: TouchableProps) {
  return (
    <Pressable
      {...pressableProps}
      role={role}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    />
  );
}
