import { StyleSheet } from 'react-native';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Style } from '#/theme/Style';
import { ControlText } from './ControlText';
import { usePlayerState } from './PlayerContext';

/** Names the device that the video is cast to, under the video's title. */
export function CastStatus() {
  const receiver = usePlayerState(state => state.receiver);
  if (!receiver) return null;
  return (
    <ControlText numberOfLines={1} style={styles.text}>
      {[getLabel(LABELS.chromeCast), receiver.name].filter(Boolean).join(' · ')}
    </ControlText>
  );
}

const styles = StyleSheet.create({
  text: { color: Style.GREY_COLOR, fontSize: Style.FONT_SIZE_SMALLER },
});
