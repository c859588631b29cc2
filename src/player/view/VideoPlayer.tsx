import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ContentId } from '#/content/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import type { PluginRecord } from '#/plugins/types';
import { Style } from '#/theme/Style';
import type { PlayerConfig, VideoResolvableSource, ViewConfig } from '../config/types';
import { VCIDOverlay } from '../viewerId/VCIDOverlay';
import type { PlayerEventHandlers } from './events';
import { PlayerView, type PlayerViewRef } from './PlayerView';
import { usePluginOverlays } from './usePluginOverlays';

export interface VideoPlayerRef {
  load(request: { source: VideoResolvableSource; autoPlay: boolean }): void;
  unload(): void;
  play(): void;
  pause(): void;
  /** Seconds from the start of the stream. */
  seekToPosition(position: number): void;
}

export interface VideoPlayerProps extends PlayerEventHandlers {
  /** The current video's id; undefined while no video is open. */
  id?: ContentId;
  /** The content type of the session's video. */
  type?: string;
  isLive?: boolean;
  isFullScreen?: boolean;
  isMiniBar?: boolean;
  /** The player is embedded in a page. */
  embed?: boolean;
  plugins?: PluginRecord[];
  /** Timeline of the playing match; when set, the video is aligned to the top. */
  liveAnnotation?: unknown;
  viewConfig?: ViewConfig;
  playerConfig?: PlayerConfig;
  ref?: Ref<VideoPlayerRef>;
}

/** The video surface with all its overlays. */
export function VideoPlayer({
  id,
  type,
  isLive = false,
  isFullScreen = false,
  isMiniBar = false,
  embed = false,
  plugins,
  liveAnnotation,
  viewConfig,
  playerConfig,
  ref,
  ...handlers
}: VideoPlayerProps): ReactNode {
  const player = useRef<PlayerViewRef>(null);
  const [isAdPlaying, setIsAdPlaying] = useState(false);
  const [hasOpened, setHasOpened] = useState(false);
  if (id !== undefined && !hasOpened) setHasOpened(true);
  const overlays = usePluginOverlays({ id, isLive, plugins });

  useImperativeHandle(
    ref,
    () => ({
      load: request => player.current?.load(request),
      unload: () => player.current?.unload(),
      play: () => player.current?.play(),
      pause: () => player.current?.pause(),
      seekToPosition: position => player.current?.seekToPosition({ position }),
    }),
    [],
  );

  return (
    <View
      style={[
        styles.frame,
        isFullScreen || isMiniBar || embed ? styles.filling : styles.wide,
        isLive && liveAnnotation ? styles.atTop : styles.centred,
      ]}
    >
      <View aria-label={getLabel(LABELS.video)} role="group" style={styles.player}>
        <PlayerView
          {...handlers}
          onAdEndedEvent={() => {
            handlers.onAdEndedEvent?.();
            setIsAdPlaying(false);
          }}
          onAdStartedEvent={() => {
            handlers.onAdStartedEvent?.();
            setIsAdPlaying(true);
          }}
          playerConfig={playerConfig}
          ref={player}
          style={StyleSheet.absoluteFill}
          viewConfig={viewConfig}
        >
          {isFullScreen && !isAdPlaying && overlays}
        </PlayerView>
        {/* Its connection isn't needed before the first video. Each new one would leave listeners. */}
        {hasOpened && <VCIDOverlay id={id} isFullScreen={isFullScreen} type={type} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', flexDirection: 'row', backgroundColor: Style.BLACK_COLOR },
  filling: { height: '100%' },
  wide: { aspectRatio: 16 / 9 },
  atTop: { alignItems: 'flex-start' },
  centred: { alignItems: 'center' },
  player: { width: '100%', height: '100%' },
});
