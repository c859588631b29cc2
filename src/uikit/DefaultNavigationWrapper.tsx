import type { Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';
import { useTheme } from './theme/ThemeProvider';

export interface NavigationWrapperProps extends Omit<PressableProps, 'style'> {
  elementRef?: Ref<View>;
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
}

const ACTIVE_OPACITY = 0.2;

/** Makes whatever stands inside it one element that can be pressed. */
export function DefaultNavigationWrapper({
  elementRef,
  activeOpacity,
  style,
  ...pressableProps
}: NavigationWrapperProps) {
  const opacity = activeOpacity ?? useTheme().navigationActiveOpacity ?? ACTIVE_OPACITY;
  return (
    <Pressable
      {...pressableProps}
      ref={elementRef}
      style={({ pressed }) => [style, pressed && { opacity }]}
    />
  );
}
