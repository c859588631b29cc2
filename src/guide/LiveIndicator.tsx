import { StyleSheet, View } from 'react-native';
import { Style } from '#/theme/Style';

/** The dot before the title of a programme that is broadcast live. */
export function LiveIndicator({ size = 7, lineHeight = 20 }) {
  return (
    <View style={[styles.box, { height: lineHeight }]}>
      <View style={[styles.dot, { width: size, height: size, borderRadius: size / 2 }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: 12, justifyContent: 'center' },
  dot: { backgroundColor: Style.ERROR_COLOR },
});
