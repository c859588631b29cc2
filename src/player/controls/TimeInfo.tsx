import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/Touchable';
import { getDuration } from '#/labels/dates/appDates';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { darken } from '#/lib/colors/darken';
import { keepLeftToRight } from '#/text/rtlText';
import { Style } from '#/theme/Style';
import { ControlText } from './ControlText';
import { usePlayer, usePlayerState } from './PlayerContext';

/** Seconds behind the live edge that still count as live. */
const LIVE_MARGIN = 15;

/** Red at the live edge; otherwise a button that jumps back to it. */
function LiveBadge() {
  const { player, view } = usePlayer();
  const behind = usePlayerState(({ time }) => Math.round(time.end - time.position));
  const isAtEdge = behind < LIVE_MARGIN;
  const delay = keepLeftToRight(`-${getDuration(behind)}`);
  return (
    <View style={styles.row}>
      <Touchable
        disabled={isAtEdge}
        hitSlop={Style.hitSlop(12)}
        onPress={() => player.goLive()}
        style={[styles.badge, isAtEdge && styles.live]}
        testID={view.testIdentifiers.liveBadge}
      >
        <ControlText allowTextTransform isBold style={styles.badgeText}>
          {getLabel(LABELS.live)}
        </ControlText>
      </Touchable>
      {!isAtEdge && <ControlText style={styles.text}>{delay}</ControlText>}
    </View>
  );
}

/** The elapsed time and duration, or the live badge. */
export function TimeInfo() {
  const isLive = usePlayerState(({ source }) => source?.isLive);
  const position = usePlayerState(({ time }) => Math.floor(time.position));
  const end = usePlayerState(({ time }) => Math.floor(time.end));
  const hasEnded = usePlayerState(({ phase }) => phase === 'ended');
  if (isLive) return hasEnded ? null : <LiveBadge />;
  const progress = keepLeftToRight(`${getDuration(position)} / ${getDuration(end)}`);
  return (
    <ControlText numberOfLines={1} style={styles.text}>
      {progress}
    </ControlText>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Style.GUTTER_X_SMALL },
  text: { fontSize: Style.FONT_SIZE_SMALL, fontVariant: ['tabular-nums'] },
  badge: {
    paddingHorizontal: Style.GUTTER_X_SMALL,
    paddingVertical: 2,
    borderRadius: 3,
    backgroundColor: Style.MEDIUM_DARK_GREY_COLOR,
  },
  // Darker than the error colour, for enough contrast with white text.
  live: { backgroundColor: darken(Style.ERROR_COLOR, 0.1) },
  badgeText: { fontSize: Style.FONT_SIZE_SMALLER },
});
