import type { Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { focus } from '#/platform/focus';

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
  onPress,
  ...pressableProps
}: TouchableProps) {
  return (
    <Pressable
      {...pressableProps}
      onPress={focus.track(onPress)}
      role={role}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    />
  );
}
