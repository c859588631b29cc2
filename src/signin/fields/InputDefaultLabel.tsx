import { StyleSheet, View } from 'react-native';
import { getLabel } from '#/labels/getLabel';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { getAuthenticationFieldTestID } from './getAuthenticationFieldTestID';

/** The caption of an empty field. Screen readers get the control's own label instead. */
export function InputDefaultLabel({ label, fieldName }: { label?: string; fieldName: string }) {
  const fontFamily = useRealm()?.theme.fonts.secondaryBoldName;
  return (
    <View aria-hidden style={styles.cover}>
      <QORText
        allowTextTransform
        numberOfLines={1}
        style={[styles.caption, { fontFamily }]}
        testID={`${getAuthenticationFieldTestID(fieldName)}_LABEL`}
      >
        {getLabel(label)}
      </QORText>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Style.INPUT_PADDING,
    pointerEvents: 'none',
  },
  caption: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_SMALL, opacity: 0.8 },
});
