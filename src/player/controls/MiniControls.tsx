import { Pressable, StyleSheet, View } from 'react-native';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { LinearGradient } from '#/platform/gradient';
import { Style } from '#/theme/Style';
import { CastStatus } from './CastStatus';
import { ControlButton } from './ControlButton';
import { ControlText } from './ControlText';
import { PlayButton } from './PlayButton';
import { useAreControlsHidden, usePlayer, usePlayerState } from './PlayerContext';

const ICON_SIZE = 20;
const SHADE = ['rgba(0,0,0,0)', 'rgba(0,0,0,0.7)'] as const;

function ExpandButton() {
  const { emit, view } = usePlayer();
  return (
    <ControlButton
      icon="FullScreenOn"
      label={getLabel(LABELS.ttsMiniplayerExpand)}
      onPress={() => emit('onFullScreenButtonTappedEvent', {})}
      size={ICON_SIZE}
      testID={view.testIdentifiers.fullscreenButton}
    />
  );
}

function CloseButton() {
  const { emit, view } = usePlayer();
  return (
    <ControlButton
      icon="Close"
      label={getLabel(LABELS.close)}
      onPress={() => emit('onCloseButtonTapEvent')}
      size={ICON_SIZE}
      testID={view.testIdentifiers.backButton}
    />
  );
}

/** Controls over the mini player. Tapping the video expands it. */
export function MiniPlayerControls() {
  const { emit } = usePlayer();
  const isBare = useAreControlsHidden();
  return (
    <>
      <Pressable
        accessible={false}
        aria-hidden
        disabled={isBare}
        onPress={() => emit('onFullScreenButtonTappedEvent', {})}
        style={StyleSheet.absoluteFill}
        tabIndex={-1}
      />
      <View pointerEvents="box-none" style={styles.miniPlayer}>
        <LinearGradient colors={SHADE} pointerEvents="none" style={StyleSheet.absoluteFill} />
        <PlayButton size={ICON_SIZE} />
        <ExpandButton />
        <CloseButton />
      </View>
    </>
  );
}

/** Replaces the video while casting. */
export function MiniBarControls() {
  const title = usePlayerState(({ video }) => video?.title);
  return (
    <View style={styles.miniBar}>
      <PlayButton size={ICON_SIZE} />
      <View style={styles.texts}>
        <ControlText numberOfLines={1} style={styles.title}>
          {title}
        </ControlText>
        <CastStatus />
      </View>
      <ExpandButton />
      <CloseButton />
    </View>
  );
}

const styles = StyleSheet.create({
  miniPlayer: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  miniBar: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Style.GUTTER_SMALL,
    backgroundColor: Style.DARK_GREY_COLOR,
  },
  texts: { flex: 1, paddingHorizontal: Style.GUTTER_X_SMALL },
  title: { fontSize: Style.FONT_SIZE_SMALL },
});
