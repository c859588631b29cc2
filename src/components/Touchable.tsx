import type { Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';

export interface TouchableProps extends Omit<PressableProps, 'style'> {
  style?: StyleProp<ViewStyle>;
  /** Opacity while pressed. */
  activeOpacity?: number;
  ref?: Ref<ViewInstance>;
}

/** A pressable that dims while pressed. */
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
