import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';
import type { Envelope } from './types';

export interface CastButtonProps extends ViewProps {
  config?: Envelope;
  onTapEvent?: () => void;
}

/** The player's own button, which lists the devices to cast to. This build's player has none. */
export const CastButton: ComponentType<CastButtonProps> | undefined = undefined;
