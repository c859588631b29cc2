import type { ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Envelope } from '#/platform/player/types';

export type PlayerCommand =
  'load' | 'play' | 'pause' | 'seekToPosition' | 'seekToTimestamp' | 'unload';

/** Commands go one way: what becomes of them, the events tell. */
export interface NativePlayerRef {
  dispatchCommand(command: PlayerCommand, args: Envelope[]): void;
}

export interface NativePlayerProps {
  viewConfig?: Envelope;
  playerConfig?: Envelope;
  /** The name is that of the handler with "top" in place of "on"; the record is a JSON text. */
  onNativeEvent(name: string, event: { data?: string }): void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<NativePlayerRef>;
}

/**
 * Everything that the application knows of the view that plays. Whatever plays, the built-in player
 * or a phone's own, stands behind this form.
 */
export type NativePlayer = (props: NativePlayerProps) => ReactElement | null;
