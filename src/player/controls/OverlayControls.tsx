import {
  type ReactNode,
  useContext,
  useEffectEvent,
  useLayoutEffect,
  useReducer,
  useRef,
  useState,
} from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewInstance } from 'react-native';
import Animated from 'react-native-reanimated';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Layer } from '#/platform/navigation/view/Layer';
import { getRevealProps } from '#/platform/player/activity';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { Style } from '#/theme/Style';
import { RNPlayerViewDisplayType, RNPlaylistViewState, RNSeekEventType } from '../view/vocabulary';
import { CentreCoverContext } from './CentreCoverContext';
import { DebugInfo } from './DebugInfo';
import { FullControls } from './FullControls';
import { usePlayer, usePlayerState, VisibleContext } from './PlayerContext';
import { SettingsPanel } from './SettingsPanel';
import { Subtitles } from './Subtitles';
import { useFading } from './useFading';
import { VideoListPanel } from './VideoListPanel';

interface OverlayControlsProps {
  isSideOpen: boolean;
  onSidePress: () => void;
  /** Overlays. The controls are rendered above them, so that none can block a button. */
  children?: ReactNode;
}

const FADE_TIME = 200;
const DOUBLE_TAP_TIME = 300;
/** Height of the bottom two rows. */
const CONTROLS_HEIGHT = 88;

const fading = { transitionProperty: 'opacity', transitionDuration: `${FADE_TIME}ms` } as object;

/** A double tap on either side of the video skips back or forward. */
function useDoubleTap(onTap: () => void, onDoubleTap: (kind: RNSeekEventType) => void) {
  const [width, setWidth] = useState(0);
  const last = useRef({ kind: undefined as RNSeekEventType | undefined, at: 0 });

  const getKind = (x: number): RNSeekEventType | undefined => {
    if (x < width / 3) return RNSeekEventType.REWIND_TAP;
    return x > (width / 3) * 2 ? RNSeekEventType.FORWARD_TAP : undefined;
  };
  const handleTap = (event: GestureResponderEvent) => {
    // Prevents the browser's ghost click on a button that the tap has just revealed.
    event.preventDefault();
    const kind = getKind(event.nativeEvent.locationX);
    const at = Date.now();
    const isSecond = kind === last.current.kind && at - last.current.at < DOUBLE_TAP_TIME;
    last.current = { kind, at };
    if (kind && isSecond) onDoubleTap(kind);
    else onTap();
  };
  return { setWidth, handleTap };
}

/** The controls and panels of the full-screen and embedded layouts. */
export function OverlayControls({ isSideOpen, onSidePress, children }: OverlayControlsProps) {
  const { emit, player, view } = usePlayer();
  const frame = useRef<ViewInstance>(null);
  const [panel, setPanel] = useState<'settings' | 'list'>();
  const [coverCount, addCover] = useReducer((count: number, change: number) => count + change, 0);
  const isRunning = usePlayerState(({ phase }) => phase === 'playing' || phase === 'waiting');
  const isCasting = usePlayerState(({ receiver }) => !!receiver);
  const hasVideo = usePlayerState(({ time }) => time.end > 0);
  const videoId = usePlayerState(({ source }) => source?.id);
  const isFullScreen = view.displayType === RNPlayerViewDisplayType.MAX;
  const { bottom, left, right } = useSafeAreaInsets();
  // Clears the notch, the rounded corners and the home indicator.
  const fullScreenPadding = {
    paddingHorizontal: Math.max(Style.GUTTER_BIG, Math.max(left, right) + Style.GUTTER_SMALL),
    paddingTop: Style.GUTTER_SMALL,
    paddingBottom: Math.max(Style.GUTTER_SMALL, bottom),
  };

  const closePanel = () => {
    if (panel === 'list') {
      emit('onPlaylistViewStatedChangedEvent', { playlistEventType: RNPlaylistViewState.CLOSED });
    }
    setPanel(undefined);
  };
  // Another video can start meanwhile, from a link or the list's end, and has other choices.
  const handleVideoChange = useEffectEvent(() => {
    if (panel) closePanel();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it runs for each video.
  useLayoutEffect(() => handleVideoChange(), [videoId]);
  const handleKey = (key: string, isInView: boolean): boolean => {
    // An inline player (no close button) leaves keys pressed outside it to the page.
    if (!isInView && view.toggles.isCloseButtonHidden) return false;
    const actions: Record<string, () => void> = {
      ' ': () => player.togglePlaying(),
      ArrowLeft: () => player.skip(RNSeekEventType.REWIND_TAP),
      ArrowRight: () => player.skip(RNSeekEventType.FORWARD_TAP),
      f: () => emit('onFullScreenButtonTappedEvent', {}),
    };
    const act = Object.hasOwn(actions, key) ? actions[key] : undefined;
    act?.();
    return act !== undefined;
  };
  const { isVisible, show, hold, toggle, reveal } = useFading(
    frame,
    !isRunning || !!panel || isCasting,
    handleKey,
  );
  const isSeen = useContext(VisibleContext);
  const { handleTap, setWidth } = useDoubleTap(toggle, kind => {
    player.skip(kind);
    show();
  });

  return (
    <View pointerEvents="box-none" ref={frame} style={StyleSheet.absoluteFill}>
      <View
        {...(!isVisible && getRevealProps(getLabel(LABELS.video), reveal))}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        onResponderRelease={handleTap}
        onStartShouldSetResponder={() => true}
        // On web, `box-none` rows would let touches reach hidden buttons.
        style={[StyleSheet.absoluteFill, !isVisible && styles.above]}
        testID="playerTouches"
      />
      <Animated.View
        pointerEvents="none"
        style={[
          StyleSheet.absoluteFill,
          styles.shade,
          fading,
          { opacity: isVisible && hasVideo ? 1 : 0 },
        ]}
      />
      <Subtitles
        bottom={isVisible ? CONTROLS_HEIGHT : Style.GUTTER_SMALL}
        isSmall={!isFullScreen}
      />
      {!!children && (
        <View
          collapsable={false}
          pointerEvents="box-none"
          style={[StyleSheet.absoluteFill, !isVisible && styles.above]}
        >
          <CentreCoverContext value={addCover}>{children}</CentreCoverContext>
        </View>
      )}
      <Layer isActive={!panel} isVisible={!panel}>
        <Animated.View
          onTouchCancel={show}
          onTouchEnd={show}
          onTouchStart={hold}
          pointerEvents={isVisible ? 'box-none' : 'none'}
          style={[
            StyleSheet.absoluteFill,
            styles.controls,
            isFullScreen && fullScreenPadding,
            fading,
            { opacity: isVisible ? 1 : 0 },
          ]}
        >
          <VisibleContext value={isVisible && isSeen}>
            <FullControls
              isCentreCovered={coverCount > 0}
              isSideOpen={isSideOpen}
              onListPress={() => {
                emit('onPlaylistViewStatedChangedEvent', {
                  playlistEventType: RNPlaylistViewState.OPEN,
                });
                setPanel('list');
              }}
              onSettingsPress={() => setPanel('settings')}
              onSidePress={onSidePress}
            />
          </VisibleContext>
        </Animated.View>
      </Layer>
      {view.toggles.isDebug && <DebugInfo />}
      {panel === 'settings' && <SettingsPanel onClose={closePanel} />}
      {panel === 'list' && <VideoListPanel onClose={closePanel} />}
    </View>
  );
}

const styles = StyleSheet.create({
  above: { zIndex: 1 },
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.45)' },
  controls: { justifyContent: 'space-between', paddingHorizontal: Style.GUTTER_SMALL },
});
