import { View, type ViewStyle } from 'react-native';
import type { ScalingViewProps } from './types';

const prefersReducedMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches;

/** Uses a CSS transition, so it costs no more than a plain view. */
export function ScalingView({ scale, duration, style, ...viewProps }: ScalingViewProps) {
  const motion: object = {
    transitionProperty: 'transform',
    transitionDuration: `${prefersReducedMotion() ? 0 : duration}ms`,
    transitionTimingFunction: 'linear',
    transform: [{ scale }],
  };
  return <View {...viewProps} style={[style, motion as ViewStyle]} />;
}
