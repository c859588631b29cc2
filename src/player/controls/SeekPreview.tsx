import { StyleSheet, View } from 'react-native';
import { Image } from '#/platform/image';
import { Style } from '#/theme/Style';
import { findMark } from '../engine/chapterMarks';
import { ControlText } from './ControlText';
import { usePlayerState } from './PlayerContext';

interface SeekPreviewProps {
  /** Position on the stream's timeline. */
  position: number;
  label: string;
  /** Offset within the seek bar, and the bar's width. */
  left: number;
  width: number;
}

const WIDTH = 128;

/** Previews the position being scrubbed to. */
export function SeekPreview({ position, label, left, width }: SeekPreviewProps) {
  const image = usePlayerState(({ thumbnails }) => findMark(thumbnails, position)?.text);
  const chapter = usePlayerState(({ chapters }) => findMark(chapters, position)?.text);
  const start = Math.min(Math.max(left - WIDTH / 2, 0), Math.max(0, width - WIDTH));
  return (
    <View pointerEvents="none" style={[styles.box, { left: start }]}>
      {image && <Image source={{ uri: image }} style={styles.image} />}
      {chapter && (
        <ControlText numberOfLines={1} style={styles.text}>
          {chapter}
        </ControlText>
      )}
      <ControlText style={styles.text}>{label}</ControlText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    bottom: '100%',
    width: WIDTH,
    alignItems: 'center',
    overflow: 'hidden',
    borderRadius: Style.BORDER_RADIUS,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  image: { width: WIDTH, height: (WIDTH / 16) * 9 },
  text: {
    paddingHorizontal: Style.GUTTER_XX_SMALL,
    paddingVertical: 2,
    fontSize: Style.FONT_SIZE_SMALLER,
  },
});
