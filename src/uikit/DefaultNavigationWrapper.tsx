import type { Ref } from 'react';
import { TouchableOpacity, type TouchableOpacityProps, type ViewInstance } from 'react-native';
import { focus } from '#/platform/focus';
import { useTheme } from './theme/ThemeProvider';

export interface NavigationWrapperProps extends TouchableOpacityProps {
  elementRef?: Ref<ViewInstance>;
}

const ACTIVE_OPACITY = 0.2;

/** Makes its children a single pressable element. */
export function DefaultNavigationWrapper({
  elementRef,
  role,
  accessibilityRole,
  onPress,
  ...touchableProps
}: NavigationWrapperProps) {
  const { navigationActiveOpacity = ACTIVE_OPACITY } = useTheme();
  return (
    <TouchableOpacity
      activeOpacity={navigationActiveOpacity}
      {...touchableProps}
      onPress={focus.track(onPress)}
      // The native touchable only supports `accessibilityRole`.
      accessibilityRole={accessibilityRole ?? (role as typeof accessibilityRole)}
      ref={elementRef}
    />
  );
}
