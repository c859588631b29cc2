import type { ViewStyle } from 'react-native';

export function gradientStyle(gradient: string): ViewStyle {
  return { backgroundImage: gradient } as object;
}
