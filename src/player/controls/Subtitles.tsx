import { StyleSheet, View } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { READING_FONT_SCALE } from '#/text/FontScaleContext';
import { keepOwnDirection } from '#/text/rtlText';
import { Style } from '#/theme/Style';
import { ControlText } from './ControlText';
import { usePlayerState } from './PlayerContext';

interface SubtitlesProps {
  /** Space reserved for the controls below. */
  bottom: number;
  isSmall: boolean;
}

/** The dark background keeps subtitles readable over any video. */
export function Subtitles({ bottom, isSmall }: SubtitlesProps) {
  const lines = usePlayerState(state => state.subtitleLines);
  if (!lines.length) return null;
  return (
    <View pointerEvents="none" style={[styles.box, { bottom }]}>
      <ControlText
        maxFontSizeMultiplier={READING_FONT_SCALE}
        style={[styles.text, isSmall && styles.small]}
      >
        {lines.map(keepOwnDirection).join('\n')}
      </ControlText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { position: 'absolute', left: '5%', right: '5%', alignItems: 'center' },
  text: {
    paddingHorizontal: Style.GUTTER_X_SMALL,
    paddingVertical: 2,
    fontSize: isTablet ? Style.FONT_SIZE_BIG : Style.FONT_SIZE_TITLE,
    textAlign: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.75)',
  },
  small: { fontSize: Style.FONT_SIZE_SMALL },
});
