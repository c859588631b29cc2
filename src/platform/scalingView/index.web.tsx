import { View, type ViewStyle } from 'react-native';
import type { ScalingViewProps } from './types';

const stillness = matchMedia('(prefers-reduced-motion: reduce)');

/** The browser moves it by itself, so that it costs no more than any view. */
export function ScalingView({ scale, duration, style, ...viewProps }: ScalingViewProps) {
  const motion: object = {
    transitionProperty: 'transform',
    transitionDuration: `${stillness.matches ? 0 : duration}ms`,
    transitionTimingFunction: 'linear',
    transform: [{ scale }],
  };
  return <View {...viewProps} style={[style, motion as ViewStyle]} />;
}
