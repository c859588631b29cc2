import type { ViewStyle } from 'react-native';

/**
 * A CSS gradient as the background of a view, for what is drawn by the hundred: unlike a gradient
 * view it takes no view of its own and needs no measuring.
 */
export function gradientStyle(gradient: string): ViewStyle {
  return { experimental_backgroundImage: gradient };
}
