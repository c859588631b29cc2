import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { PlayerConfig, VideoResolvableSource, ViewConfig } from '../config/types';
import { BuiltInPlayer } from '../controls/BuiltInPlayer';
import { toEnvelope } from '../sdk/envelope';
import type { PlayerEventHandlers } from './events';
import type { NativePlayer, NativePlayerRef, PlayerCommand } from './nativePlayer';

export interface PlayerViewRef {
  load(request: { source: VideoResolvableSource; autoPlay: boolean }): void;
  play(): void;
  pause(): void;
  /** Seconds from the start of the stream. */
  seekToPosition(target: { position: number }): void;
  seekToTimestamp(target: Record<string, unknown>): void;
  unload(): void;
}

interface PlayerViewProps extends PlayerEventHandlers {
  viewConfig?: ViewConfig;
  playerConfig?: PlayerConfig;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<PlayerViewRef>;
  children?: ReactNode;
}

const Player: NativePlayer = BuiltInPlayer;

const EVENT_PREFIX = /^top/;

/** A handler that throws must not block later events. */
function deliver(handlers: PlayerEventHandlers, name: string, data?: string): void {
  const handler = handlers[name.replace(EVENT_PREFIX, 'on') as keyof PlayerEventHandlers] as
    | ((record?: unknown) => void)
    | undefined;
  if (!handler) return;
  try {
    if (data === undefined) handler();
    else handler(JSON.parse(data));
  } catch {
    // The player can't recover from it, and the message may contain data that must not be logged.
  }
}

/** Wraps the native player, so that the rest of the app exchanges plain objects with it. */
export function PlayerView({
  viewConfig,
  playerConfig,
  style,
  ref,
  children,
  ...handlers
}: PlayerViewProps) {
  const player = useRef<NativePlayerRef>(null);

  useImperativeHandle(ref, () => {
    const dispatch = (command: PlayerCommand, record?: unknown): void =>
      player.current?.dispatchCommand(command, record === undefined ? [] : [toEnvelope(record)]);
    return {
      load: request => dispatch('load', request),
      play: () => dispatch('play'),
      pause: () => dispatch('pause'),
      seekToPosition: target => dispatch('seekToPosition', target),
      seekToTimestamp: target => dispatch('seekToTimestamp', target),
      unload: () => dispatch('unload'),
    };
  }, []);

  return (
    <Player
      onNativeEvent={(name, { data }) => deliver(handlers, name, data)}
      playerConfig={playerConfig && toEnvelope(playerConfig)}
      ref={player}
      style={style}
      viewConfig={viewConfig && toEnvelope(viewConfig)}
    >
      {children}
    </Player>
  );
}
