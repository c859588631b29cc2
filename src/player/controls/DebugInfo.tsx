import { StyleSheet } from 'react-native';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';
import { usePlayerState } from './PlayerContext';

/** Debug overlay with the player's state. */
export function DebugInfo() {
  const text = usePlayerState(({ phase, rate, source, time, tracks }) =>
    [
      `${source?.isLive ? 'live' : 'video'} ${source?.id}: ${phase} ×${rate}`,
      `${time.position.toFixed(1)} in ${time.start.toFixed(1)}–${time.end.toFixed(1)}`,
      `audio ${tracks.audioId ?? '-'}/${tracks.audio.length}`,
      `subtitles ${tracks.subtitlesId ?? '-'}/${tracks.subtitles.length}`,
    ].join('\n'),
  );
  return (
    <QORText pointerEvents="none" style={styles.text}>
      {text}
    </QORText>
  );
}

const styles = StyleSheet.create({
  text: {
    position: 'absolute',
    top: 44,
    start: Style.GUTTER_SMALL,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_SMALLEST,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
});
