import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/Touchable';
import { getTime } from '#/labels/dates/appDates';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Image } from '#/platform/image';
import { playerPlatform } from '#/platform/player/view';
import { LeftToRight } from '#/platform/textDirection/LeftToRight';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { RNCastButtonView } from '../sdk/RNCastButtonView';
import { RNPlayerViewDisplayType, RNSeekEventType } from '../view/vocabulary';
import { CastStatus } from './CastStatus';
import { ControlButton } from './ControlButton';
import { ControlText } from './ControlText';
import { PlayButton } from './PlayButton';
import { usePlayer, usePlayerState } from './PlayerContext';
import { Problem } from './Problem';
import { SeekBar } from './SeekBar';
import { TimeInfo } from './TimeInfo';
import { useSettings } from './useSettings';

/** Side panel button icons, keyed by the app's names for them. */
const SIDE_ICONS: Readonly<Record<string, string>> = {
  ic_brelva_stats: 'Stats',
  ic_annotations: 'Annotations',
  ic_info: 'Info',
  ic_schedule: 'Schedule',
};

/** How long "watch from start" is offered, in seconds. */
const FROM_START_TIME = 15;
/** Playback may start this many seconds before the requested position. */
const START_MARGIN = 1;
const castButtonConfig = { tintColor: Style.WHITE_COLOR };

interface FullControlsProps {
  /** A pop-up is showing, so the playback buttons move to the bottom row. */
  isCentreCovered: boolean;
  isSideOpen: boolean;
  onSidePress: () => void;
  onSettingsPress: () => void;
  onListPress: () => void;
}

/** The EPG programme with its times, or the video's title. */
function Title() {
  const { nowPlaying } = usePlayer().view;
  const title = usePlayerState(({ video }) => video?.title);
  const fontFamily = useRealm()?.theme.fonts.primaryName;
  const times = nowPlaying && [nowPlaying.startDate, nowPlaying.endDate].map(getTime).join(' – ');
  return (
    <View style={styles.title}>
      {nowPlaying?.channelLogoUrl && (
        <Image
          resizeMode="contain"
          source={{ uri: nowPlaying.channelLogoUrl }}
          style={styles.logo}
        />
      )}
      <View style={styles.titleTexts}>
        <QORText numberOfLines={1} style={[styles.titleText, { fontFamily }]}>
          {nowPlaying?.title ?? title}
        </QORText>
        {times && (
          <ControlText numberOfLines={1} style={styles.times}>
            {times}
          </ControlText>
        )}
        <CastStatus />
      </View>
    </View>
  );
}

function TopRow({ isSideOpen, onSettingsPress, onSidePress }: FullControlsProps) {
  const { config, emit, player, view } = usePlayer();
  const { displayType, plugins, testIdentifiers: ids, toggles } = view;
  const hasStream = usePlayerState(({ stream }) => !!stream);
  const isCasting = usePlayerState(({ receiver }) => !!receiver);
  const hasSettings = useSettings().length > 0;
  const side = displayType === RNPlayerViewDisplayType.MAX ? plugins?.overlays.side : undefined;
  const canFloat = config?.toggles.isPipEnabled && playerPlatform.isPictureInPictureSupported();
  return (
    <View pointerEvents="box-none" style={styles.row}>
      {!toggles.isCloseButtonHidden && (
        <ControlButton
          icon={toggles.isCloseButtonIconChevron ? 'ChevronDown' : 'Close'}
          label={getLabel(toggles.isCloseButtonIconChevron ? LABELS.ttsMinimise : LABELS.close)}
          onPress={() => emit('onCloseButtonTapEvent')}
          testID={ids.backButton}
        />
      )}
      <Title />
      <RNCastButtonView
        config={castButtonConfig}
        isAirplayEnabled={config?.toggles.isAirplayEnabled && !isCasting}
        isChromecastEnabled={config?.toggles.isChromecastEnabled}
        onTapEvent={() => emit('onCastButtonTappedEvent')}
        style={styles.castButton}
        testID={ids.chromecastButton}
      />
      {canFloat && hasStream && !isCasting && (
        <ControlButton
          icon="PictureInPicture"
          label={getLabel(LABELS.pictureInPicture)}
          onPress={() => player.togglePictureInPicture()}
        />
      )}
      {!toggles.isShareButtonHidden && (
        <ControlButton
          icon="Share"
          label={getLabel(LABELS.share)}
          onPress={() => emit('onShareButtonTappedEvent')}
        />
      )}
      {side && (
        <ControlButton
          icon={SIDE_ICONS[side.buttonIconUrl] ?? 'Info'}
          isExpanded={isSideOpen}
          label={side.buttonTTSIdentifier}
          onPress={onSidePress}
          testID={ids.externalOverlayButton}
        />
      )}
      {!toggles.isSettingsButtonHidden && hasSettings && (
        <ControlButton
          icon="Settings"
          label={getLabel(LABELS.settings)}
          onPress={() => {
            emit('onSettingButtonTappedEvent');
            onSettingsPress();
          }}
          testID={ids.settingsButton}
        />
      )}
    </View>
  );
}

function PlaybackButtons({ playSize, skipSize }: { playSize: number; skipSize: number }) {
  const { player, view } = usePlayer();
  const { testIdentifiers: ids } = view;
  return (
    <>
      <ControlButton
        caption="30"
        icon="Backward"
        label={getLabel(LABELS.rewind)}
        onPress={() => player.skip(RNSeekEventType.REWIND_BUTTON)}
        size={skipSize}
        testID={ids.rewindButton}
      />
      <PlayButton size={playSize} />
      <ControlButton
        caption="30"
        icon="Forward"
        label={getLabel(LABELS.forward)}
        onPress={() => player.skip(RNSeekEventType.FORWARD_BUTTON)}
        size={skipSize}
        testID={ids.fastForwardButton}
      />
    </>
  );
}

function CentreRow() {
  const { player, view } = usePlayer();
  const { testIdentifiers: ids } = view;
  const previous = usePlayerState(({ preceding }) => preceding.at(-1));
  const next = usePlayerState(({ following }) => following[0]);
  return (
    <LeftToRight pointerEvents="box-none" style={[styles.row, styles.centre]}>
      {previous && (
        <ControlButton
          icon="ArrowLeft"
          label={getLabel(LABELS.previousIcon)}
          onPress={() => player.playOther(previous)}
          testID={ids.playlistPrev}
        />
      )}
      <PlaybackButtons playSize={48} skipSize={36} />
      {next && (
        <ControlButton
          icon="ArrowRight"
          label={getLabel(LABELS.next)}
          onPress={() => player.playOther(next)}
          testID={ids.playlistNext}
        />
      )}
    </LeftToRight>
  );
}

/** Whether playback has just resumed from a saved position. */
function useIsFromStartOffered(): boolean {
  const { isWatchFromStartMarkerEnabled } = usePlayer().view.toggles;
  const hasResumed = usePlayerState(({ startedAt, time }) => {
    const watched = time.position - startedAt;
    return startedAt > 0 && watched > -START_MARGIN && watched < FROM_START_TIME;
  });
  return hasResumed && isWatchFromStartMarkerEnabled === true;
}

function FromStart() {
  const { player, view } = usePlayer();
  return (
    <Touchable
      hitSlop={Style.hitSlop()}
      onPress={() => player.restart()}
      style={styles.fromStart}
      testID={view.testIdentifiers.resumeFromButton}
    >
      <ControlText numberOfLines={1} style={styles.fromStartText}>
        {getLabel(LABELS.epgProgrammeStartBeginning)}
      </ControlText>
    </Touchable>
  );
}

function BottomRow({ isCentreCovered, onListPress }: FullControlsProps) {
  const { emit, player, view } = usePlayer();
  const { displayType, testIdentifiers: ids, toggles } = view;
  const hasList = usePlayerState(({ following }) => following.length > 0);
  const isFullScreen = displayType === RNPlayerViewDisplayType.MAX;
  const isFromStartOffered = useIsFromStartOffered() && !isCentreCovered;
  return (
    <View pointerEvents="box-none" style={styles.row}>
      {isCentreCovered && (
        <LeftToRight style={styles.row}>
          <PlaybackButtons playSize={30} skipSize={34} />
        </LeftToRight>
      )}
      {isCentreCovered && <View style={styles.spacer} />}
      <TimeInfo />
      {isFromStartOffered && <FromStart />}
      <View pointerEvents="none" style={styles.gap} />
      {/* Both do the same, and a phone has no room for both. */}
      {!isFromStartOffered && (
        <ControlButton
          icon="Restart"
          label={getLabel(LABELS.restart)}
          onPress={() => player.restart()}
          testID={ids.restartButton}
        />
      )}
      {hasList && (
        <ControlButton icon="Playlist" label={getLabel(LABELS.upNext)} onPress={onListPress} />
      )}
      {!toggles.isFullscreenButtonHidden && (
        <ControlButton
          icon={isFullScreen ? 'FullScreenOff' : 'FullScreenOn'}
          label={getLabel(isFullScreen ? LABELS.ttsFullScreenOff : LABELS.ttsFullScreenOn)}
          onPress={() => emit('onFullScreenButtonTappedEvent', {})}
          testID={ids.fullscreenButton}
        />
      )}
    </View>
  );
}

/** The full set of controls, for the full-screen and embedded layouts. */
export function FullControls(props: FullControlsProps): ReactNode {
  const hasFailed = usePlayerState(({ phase }) => phase === 'failed');
  const hasVideo = usePlayerState(({ time }) => time.end > 0);
  return (
    <>
      <TopRow {...props} />
      {hasFailed && <Problem />}
      {hasVideo && !hasFailed && (
        <>
          {!props.isCentreCovered && <CentreRow />}
          <View pointerEvents="box-none">
            <BottomRow {...props} />
            <SeekBar />
          </View>
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  centre: { justifyContent: 'center', gap: Style.GUTTER },
  spacer: { width: Style.GUTTER_X_SMALL },
  gap: { flex: 1 },
  title: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Style.GUTTER_SMALL,
    paddingHorizontal: Style.GUTTER_X_SMALL,
  },
  titleTexts: { flex: 1 },
  titleText: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE },
  times: { color: Style.GREY_COLOR, fontSize: Style.FONT_SIZE_SMALLER },
  logo: { width: 48, height: 27 },
  castButton: { width: 44, height: 44 },
  fromStart: {
    flexShrink: 1,
    marginStart: Style.GUTTER_SMALL,
    paddingHorizontal: Style.GUTTER_SMALL,
    paddingVertical: Style.GUTTER_X_SMALL,
    borderRadius: Style.BORDER_RADIUS,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  fromStartText: { fontSize: Style.FONT_SIZE_SMALLER },
});
