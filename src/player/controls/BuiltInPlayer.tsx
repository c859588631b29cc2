import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loader } from '#/components/Loader';
import { useObservable } from '#/lib/useObservable';
import { useAppState } from '#/platform/appState/useAppState';
import { cast } from '#/platform/cast';
import { Layer } from '#/platform/navigation/view/Layer';
import type { Envelope } from '#/platform/player/types';
import { playerPlatform } from '#/platform/player/view';
import { Style } from '#/theme/Style';
import { HaldenTestID } from '../config/HaldenTestID';
import type { PlayerConfig, VideoResolvableSource, ViewConfig } from '../config/types';
import type { Emit } from '../engine/Playback';
import { Player } from '../engine/Player';
import type { NativePlayerProps, PlayerCommand } from '../view/nativePlayer';
import { RNPlayerViewDisplayType } from '../view/vocabulary';
import { AfterHeadStart } from './AfterHeadStart';
import { CastPoster } from './CastPoster';
import { MiniBarControls, MiniPlayerControls } from './MiniControls';
import { OverlayControls } from './OverlayControls';
import { PlayerContext, VisibleContext } from './PlayerContext';
import { SidePanel } from './SidePanel';
import { useIsPanelBelow } from './useIsPanelBelow';

const { MAX, MINI_BAR, MINI_PLAYER, NAKED, REGULAR } = RNPlayerViewDisplayType;
const LOADER_SIZE = 64;
const SMALL_LOADER_SIZE = 32;
const { Surface } = playerPlatform;

const open = <Content,>(envelope?: Envelope): Content | undefined =>
  envelope === undefined ? undefined : JSON.parse(envelope).data;

interface CommandRecord {
  source: VideoResolvableSource;
  autoPlay: boolean;
  position: number;
  timestamp: number;
}

const COMMANDS: Record<PlayerCommand, (player: Player, record: CommandRecord) => void> = {
  load: (player, { source, autoPlay }) => player.load(source, autoPlay),
  play: player => player.play(),
  pause: player => player.pause(),
  seekToPosition: (player, { position }) => player.seek(position),
  seekToTimestamp: (player, { timestamp }) => player.seekToDate(timestamp),
  unload: player => player.unload(),
};

/** One player for the view's lifetime; events go to the latest listener. */
function usePlayerOf(onNativeEvent: NativePlayerProps['onNativeEvent']) {
  const listener = useRef(onNativeEvent);
  useLayoutEffect(() => {
    listener.current = onNativeEvent;
  });
  const [made] = useState(() => {
    // An event without a payload has undefined `data`.
    const emit: Emit = (name, record?: unknown) =>
      listener.current(name.replace(/^on/, 'top'), { data: JSON.stringify(record) });
    return { emit, player: new Player(emit) };
  });
  // Nothing else stops playback on unmount.
  useEffect(() => () => made.player.release(), [made]);
  return made;
}

/** The built-in player: the video with controls on top. */
export function BuiltInPlayer({
  viewConfig,
  playerConfig,
  onNativeEvent,
  style,
  ref,
  children,
}: NativePlayerProps) {
  const { emit, player } = usePlayerOf(onNativeEvent);
  const view = open<ViewConfig>(viewConfig);
  const config = open<PlayerConfig>(playerConfig);
  const isAutoPlayNextEnabled = view?.toggles.isAutoPlayNextEnabled ?? false;
  const [isSideOpen, setIsSideOpen] = useState(false);
  const stream = useObservable(player.state, state => state.stream);
  const isWaiting = useObservable(
    player.state,
    ({ isSeeking, phase }) => isSeeking || phase === 'loading' || phase === 'waiting',
  );

  useImperativeHandle(
    ref,
    () => ({
      dispatchCommand: (command, [envelope]) =>
        COMMANDS[command](player, open<CommandRecord>(envelope) ?? ({} as CommandRecord)),
    }),
    [player],
  );
  // A layout effect, so that the config, which limits what may load, is set before any video is
  // requested.
  useLayoutEffect(
    () => player.configure(open(playerConfig), isAutoPlayNextEnabled),
    [player, playerConfig, isAutoPlayNextEnabled],
  );

  const isCastEnabled = config?.toggles.isChromecastEnabled ?? false;
  useEffect(() => {
    if (!isCastEnabled) return;
    const subscription = cast.subscribe?.(receiver => player.setReceiver(receiver));
    return () => subscription?.remove();
  }, [player, isCastEnabled]);

  const displayType = view?.displayType ?? NAKED;
  const isBare = displayType === NAKED;
  // A mini player drag starts on one of its controls, so they stay mounted in the NAKED layout.
  const [shownType, setShownType] = useState(displayType);
  if (!isBare && shownType !== displayType) setShownType(displayType);
  const isMiniPlayer = shownType === MINI_PLAYER;
  const isLarge = displayType === MAX || displayType === REGULAR;
  const side = displayType === MAX && isSideOpen ? view?.plugins?.overlays.side : undefined;

  const isPanelBelow = useIsPanelBelow();
  // Android keeps each commit of the background, and applies them all when the viewer returns.
  const isSeen = useAppState() !== 'background';

  return (
    <View
      style={[styles.frame, isPanelBelow && styles.column, style]}
      testID={HaldenTestID.playerView}
    >
      <View style={styles.video}>
        <Surface stream={stream} style={StyleSheet.absoluteFill} />
        <CastPoster player={player} />
        {isWaiting && !isBare && (
          <AfterHeadStart player={player}>
            <View pointerEvents="none" style={StyleSheet.absoluteFill}>
              <Loader size={isLarge ? LOADER_SIZE : SMALL_LOADER_SIZE} />
            </View>
          </AfterHeadStart>
        )}
        {view && (
          <VisibleContext value={isSeen}>
            <PlayerContext value={{ player, view, config, emit }}>
              {isLarge && (
                <AfterHeadStart player={player}>
                  <OverlayControls
                    isSideOpen={side !== undefined}
                    onSidePress={() => setIsSideOpen(!isSideOpen)}
                  >
                    {children}
                  </OverlayControls>
                </AfterHeadStart>
              )}
              {isMiniPlayer && (
                <Layer isActive={!isBare} isVisible={!isBare}>
                  <MiniPlayerControls />
                </Layer>
              )}
              {displayType === MINI_BAR && <MiniBarControls />}
            </PlayerContext>
          </VisibleContext>
        )}
      </View>
      {side && <SidePanel component={side.component} isBelow={isPanelBelow} />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexDirection: 'row', overflow: 'hidden', backgroundColor: Style.BLACK_COLOR },
  column: { flexDirection: 'column' },
  video: { flex: 1 },
});
