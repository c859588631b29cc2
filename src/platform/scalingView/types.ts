import type { ViewProps } from 'react-native';

export interface ScalingViewProps extends ViewProps {
  /** 1 is the size it is laid out in. */
  scale: number;
  /** How long it takes to each new scale, in milliseconds. */
  duration: number;
}
