import { StyleSheet, View } from 'react-native';
import { QORText } from '#/components/QORText';
import { Style } from '#/components/Style';
import { Touchable } from '#/components/Touchable';
import { getDuration } from '#/labels/dates/appDates';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { darken } from '#/uikit/colors/darken';
import { usePlayer, usePlayerState } from './PlayerContext';

/** Seconds behind the edge of a live stream that still count as live. */
const LIVE_MARGIN = 15;

/** Red while the viewer sees what happens now; otherwise the way back there. */
function LiveBadge() {
  const { player, view } = usePlayer();
  const behind = usePlayerState(({ time }) => Math.round(time.end - time.position));
  const isAtEdge = behind < LIVE_MARGIN;
  const delay = `-${getDuration(behind)}`;
  return (
    <View style={styles.row}>
      <Touchable
        disabled={isAtEdge}
        hitSlop={Style.hitSlop(12)}
        onPress={() => player.goLive()}
        style={[styles.badge, isAtEdge && styles.live]}
        testID={view.testIdentifiers.liveBadge}
      >
        <QORText allowTextTransform style={styles.badgeText}>
          {getLabel(LABELS.live)}
        </QORText>
      </Touchable>
      {!isAtEdge && <QORText style={styles.text}>{delay}</QORText>}
    </View>
  );
}

/** How far the video is, or how live the event. */
export function TimeInfo() {
  const isLive = usePlayerState(({ source }) => source?.isLive);
  const position = usePlayerState(({ time }) => Math.floor(time.position));
  const end = usePlayerState(({ time }) => Math.floor(time.end));
  if (isLive) return <LiveBadge />;
  const progress = `${getDuration(position)} / ${getDuration(end)}`;
  return <QORText style={styles.text}>{progress}</QORText>;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Style.GUTTER_X_SMALL },
  text: {
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_SMALL,
    fontVariant: ['tabular-nums'],
  },
  badge: {
    paddingHorizontal: Style.GUTTER_X_SMALL,
    paddingVertical: 2,
    borderRadius: 3,
    backgroundColor: Style.MEDIUM_DARK_GREY_COLOR,
  },
  // A shade darker than the error colour, so that white can be read on it.
  live: { backgroundColor: darken(Style.ERROR_COLOR, 0.1) },
  badgeText: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_SMALLER },
});
