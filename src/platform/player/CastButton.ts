import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';
import type { Envelope } from './types';

export interface CastButtonProps extends ViewProps {
  config?: Envelope;
  onTapEvent?: () => void;
}

/** The player's button that lists cast devices. This build's player has none. */
export const CastButton: ComponentType<CastButtonProps> | undefined = undefined;
