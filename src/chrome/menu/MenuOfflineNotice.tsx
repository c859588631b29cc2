import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/images/Icon';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

export function MenuOfflineNotice() {
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  return (
    <View style={styles.notice}>
      <Icon fill={Style.GREY_COLOR} icon="Disconnected" />
      <QORText style={[styles.text, { fontFamily }]}>{getLabel(LABELS.connectionError)}</QORText>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: Style.GUTTER_X_SMALL, padding: Style.GUTTER },
  text: { color: Style.GREY_COLOR, fontSize: Style.FONT_SIZE_SMALL, textAlign: 'center' },
});
