import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { getSystemActions } from '#/components/accessibility/getSystemActions';
import { getDuration } from '#/labels/dates/appDates';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { LeftToRight } from '#/platform/textDirection/LeftToRight';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { getSeekRange } from '../engine/getSeekRange';
import { RNSeekEventType } from '../view/vocabulary';
import { usePlayer, usePlayerState } from './PlayerContext';
import { SeekPreview } from './SeekPreview';

interface Drag {
  /** Where the touch started, relative to the bar and to the page. */
  startX: number;
  startPageX: number;
  /** Position on the stream's timeline. */
  target: number;
}

const TOUCH_HEIGHT = 44;
const LINE_HEIGHT = 4;
const THUMB_SIZE = 14;

/** Shows progress; seeks by touch, arrow keys or screen reader. */
export function SeekBar() {
  const { player, view } = usePlayer();
  const time = usePlayerState(state => state.time);
  const programme = usePlayerState(state => state.source?.limitedSeekableRange);
  const chapters = usePlayerState(state => state.chapters);
  const [width, setWidth] = useState(0);
  const [drag, setDrag] = useState<Drag>();
  const color = useRealm()?.theme.colors.primary;

  const range = getSeekRange(time, programme);
  const length = range.end - range.start;
  // A live window can slide past a position at its start.
  const position = Math.min(Math.max(drag?.target ?? time.position, range.start), range.end);
  const toShare = (moment: number) => (length > 0 ? (moment - range.start) / length : 0);
  const toPercent = (moment: number) => `${toShare(moment) * 100}%` as const;
  const toTarget = (x: number) =>
    Math.min(Math.max(range.start + (x / (width || 1)) * length, range.from), range.to);

  const startDrag = ({ nativeEvent: { locationX, pageX } }: GestureResponderEvent) =>
    setDrag({ startX: locationX, startPageX: pageX, target: toTarget(locationX) });
  const moveDrag = ({ nativeEvent: { pageX } }: GestureResponderEvent) =>
    drag && setDrag({ ...drag, target: toTarget(drag.startX + pageX - drag.startPageX) });
  const endDrag = () => {
    if (drag) player.seek(drag.target);
    setDrag(undefined);
  };

  return (
    <LeftToRight
      accessibilityActions={getSystemActions('increment', 'decrement')}
      accessibilityLabel={getLabel(LABELS.ttsSeekBar)}
      accessible
      aria-valuemax={Math.round(length)}
      aria-valuemin={0}
      aria-valuenow={Math.round(position - range.start)}
      aria-valuetext={getDuration(position - range.start)}
      onAccessibilityAction={({ nativeEvent: { actionName } }) =>
        player.skip(
          actionName === 'increment' ? RNSeekEventType.FORWARD_TAP : RNSeekEventType.REWIND_TAP,
        )
      }
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onMoveShouldSetResponder={() => true}
      onResponderGrant={startDrag}
      onResponderMove={moveDrag}
      onResponderRelease={endDrag}
      onResponderTerminate={() => setDrag(undefined)}
      onResponderTerminationRequest={() => false}
      onStartShouldSetResponder={() => true}
      accessibilityRole="adjustable"
      style={styles.bar}
      tabIndex={0}
    >
      <View pointerEvents="none" style={styles.line}>
        <View style={[styles.reachable, { width: toPercent(range.to) }]} />
        <View style={[styles.played, { width: toPercent(position), backgroundColor: color }]} />
        {chapters.map(chapter => (
          <View
            key={chapter.position}
            style={[styles.mark, { left: toPercent(chapter.position) }]}
          />
        ))}
      </View>
      <View
        pointerEvents="none"
        style={[styles.thumb, { left: toPercent(position), backgroundColor: color }]}
        testID={view.testIdentifiers.seekbarThumb}
      />
      {drag && (
        <SeekPreview
          label={getDuration(drag.target - range.start)}
          left={toShare(drag.target) * width}
          position={drag.target}
          width={width}
        />
      )}
    </LeftToRight>
  );
}

const styles = StyleSheet.create({
  bar: { height: TOUCH_HEIGHT, justifyContent: 'center' },
  line: {
    height: LINE_HEIGHT,
    overflow: 'hidden',
    borderRadius: LINE_HEIGHT / 2,
    backgroundColor: 'rgba(255, 255, 255, 0.25)',
  },
  reachable: {
    position: 'absolute',
    height: LINE_HEIGHT,
    backgroundColor: 'rgba(255, 255, 255, 0.25)',
  },
  played: { position: 'absolute', height: LINE_HEIGHT },
  mark: { position: 'absolute', width: 2, height: LINE_HEIGHT, backgroundColor: Style.BLACK_COLOR },
  thumb: {
    position: 'absolute',
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    marginLeft: -THUMB_SIZE / 2,
    borderRadius: THUMB_SIZE / 2,
  },
});
