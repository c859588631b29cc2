import type { ReactElement, ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Envelope } from '#/platform/player/types';

export type PlayerCommand =
  'load' | 'play' | 'pause' | 'seekToPosition' | 'seekToTimestamp' | 'unload';

/** Commands are fire-and-forget; results arrive as events. */
export interface NativePlayerRef {
  dispatchCommand(command: PlayerCommand, args: Envelope[]): void;
}

export interface NativePlayerProps {
  viewConfig?: Envelope;
  playerConfig?: Envelope;
  /** `name` is the handler's name with "top" instead of "on"; `data` is a JSON string. */
  onNativeEvent(name: string, event: { data?: string }): void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<NativePlayerRef>;
  /** Overlays, rendered above the video and below the controls. */
  children?: ReactNode;
}

/**
 * The interface between the app and the player view, whether that is the built-in player or a
 * native one.
 */
export type NativePlayer = (props: NativePlayerProps) => ReactElement | null;
