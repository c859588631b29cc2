import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Style } from '#/theme/Style';

interface DividerProps {
  /** Shown in the middle of the line. */
  children?: ReactNode;
  /** Applies to the line. */
  style?: StyleProp<ViewStyle>;
}

export function Divider({ children, style }: DividerProps) {
  const line = <View style={[styles.line, style]} />;
  return (
    <View style={styles.row}>
      {line}
      {children}
      {children ? line : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Style.GUTTER_SMALL },
  line: { flex: 1, height: 1, backgroundColor: Style.GREY_COLOR, opacity: 0.5 },
});
