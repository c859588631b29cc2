import type { ViewProps } from 'react-native';

export interface ScalingViewProps extends ViewProps {
  /** 1 is the layout size. */
  scale: number;
  /** Duration of each scale change, in milliseconds. */
  duration: number;
}
