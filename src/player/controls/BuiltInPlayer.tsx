import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Loader } from '#/components/Loader';
import { useObservable } from '#/lib/useObservable';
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
import { MiniBarControls, MiniPlayerControls } from './MiniControls';
import { PictureControls } from './PictureControls';
import { PlayerContext } from './PlayerContext';
import { SidePanel } from './SidePanel';

const { MAX, MINI_BAR, MINI_PLAYER, NAKED, REGULAR } = RNPlayerViewDisplayType;
const LOADER_SIZE = 64;
const SMALL_LOADER_SIZE = 32;
const { Picture } = playerPlatform;

/** Most waits are over before anybody notices them. */
const appearingLate = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDelay: '300ms',
  animationDuration: '200ms',
  animationFillMode: 'both',
} as object;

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

/** One player for the life of the view; its events go to whoever listens at that moment. */
function usePlayerOf(onNativeEvent: NativePlayerProps['onNativeEvent']) {
  const listener = useRef(onNativeEvent);
  useLayoutEffect(() => {
    listener.current = onNativeEvent;
  });
  const [made] = useState(() => {
    // Without a record there is no text either.
    const emit: Emit = (name, record?: unknown) =>
      listener.current(name.replace(/^on/, 'top'), { data: JSON.stringify(record) });
    return { emit, player: new Player(emit) };
  });
  // Nobody else stops the sound when the screen goes away.
  useEffect(() => () => made.player.unload(), [made]);
  return made;
}

/** The player that is built into the application: a picture, and controls over it. */
export function BuiltInPlayer({
  viewConfig,
  playerConfig,
  onNativeEvent,
  style,
  ref,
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
  // Before anybody can ask for a video: what it may load stands in here.
  useLayoutEffect(
    () => player.configure(open(playerConfig), isAutoPlayNextEnabled),
    [player, playerConfig, isAutoPlayNextEnabled],
  );

  const displayType = view?.displayType ?? NAKED;
  const isBare = displayType === NAKED;
  // The finger that drags a mini player holds on to one of its controls, so they stay while it is bare.
  const [shownType, setShownType] = useState(displayType);
  if (!isBare && shownType !== displayType) setShownType(displayType);
  const isMiniPlayer = shownType === MINI_PLAYER;
  const isLarge = displayType === MAX || displayType === REGULAR;
  const side = displayType === MAX && isSideOpen ? view?.plugins?.overlays.side : undefined;

  const window = useWindowDimensions();
  const isUpright = window.height > window.width;

  return (
    <View
      style={[styles.frame, isUpright && styles.upright, style]}
      testID={HaldenTestID.playerView}
    >
      <View style={styles.picture}>
        <Picture stream={stream} style={StyleSheet.absoluteFill} />
        {isWaiting && !isBare && (
          <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, appearingLate]}>
            <Loader size={isLarge ? LOADER_SIZE : SMALL_LOADER_SIZE} />
          </Animated.View>
        )}
        {view && (
          <PlayerContext value={{ player, view, config, emit }}>
            {isLarge && (
              <PictureControls
                isSideOpen={side !== undefined}
                onSidePress={() => setIsSideOpen(!isSideOpen)}
              />
            )}
            {isMiniPlayer && (
              <Layer isActive={!isBare} isVisible={!isBare}>
                <MiniPlayerControls />
              </Layer>
            )}
            {displayType === MINI_BAR && <MiniBarControls />}
          </PlayerContext>
        )}
      </View>
      {side && <SidePanel component={side.component} />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexDirection: 'row', overflow: 'hidden', backgroundColor: Style.BLACK_COLOR },
  upright: { flexDirection: 'column' },
  picture: { flex: 1 },
});
