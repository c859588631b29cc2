import { StyleSheet, View } from 'react-native';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

const TITLE = 'TEST BOTTOM COMPONENT';

/** Placeholder for a bar below the video; nothing opens it yet. */
export function VideoBottomBar() {
  const theme = useRealm()?.theme;
  return (
    <View style={[styles.box, { backgroundColor: theme?.colors.background }]}>
      <QORText style={[styles.title, { fontFamily: theme?.fonts.primaryName }]}>{TITLE}</QORText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, height: '100%' },
  title: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_TITLE },
});
