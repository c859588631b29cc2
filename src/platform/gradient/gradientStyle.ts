import type { ViewStyle } from 'react-native';

/**
 * A CSS gradient as a view's background, for items rendered by the hundred: unlike a gradient
 * component it needs no extra view and no measuring.
 */
export function gradientStyle(gradient: string): ViewStyle {
  return { experimental_backgroundImage: gradient };
}
