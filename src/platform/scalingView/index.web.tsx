import { View, type ViewStyle } from 'react-native';
import type { ScalingViewProps } from './types';

const wantsLessMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches;

/** The browser moves it by itself, so that it costs no more than any view. */
export function ScalingView({ scale, duration, style, ...viewProps }: ScalingViewProps) {
  const motion: object = {
    transitionProperty: 'transform',
    transitionDuration: `${wantsLessMotion() ? 0 : duration}ms`,
    transitionTimingFunction: 'linear',
    transform: [{ scale }],
  };
  return <View {...viewProps} style={[style, motion as ViewStyle]} />;
}
