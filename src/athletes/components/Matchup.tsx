import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { LeftToRight } from '#/platform/textDirection/LeftToRight';
import { Style } from '#/theme/Style';
import { INWARD } from './metrics';

interface MatchupProps {
  red: ReactNode;
  blue: ReactNode;
  /** Rendered between the corners. */
  children?: ReactNode;
  /** What screen readers say instead of the single texts. */
  label?: string;
  style?: StyleProp<ViewStyle>;
}

/** Two corners facing each other. Red is on the left in every language, as on the broadcast. */
export function Matchup({ red, blue, children, label, style }: MatchupProps) {
  return (
    <LeftToRight
      {...(label && { accessible: true, accessibilityLabel: label, role: 'img' })}
      style={[styles.row, style]}
    >
      <View style={[styles.corner, INWARD.red.box]}>{red}</View>
      {children}
      <View style={[styles.corner, INWARD.blue.box]}>{blue}</View>
    </LeftToRight>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Style.GUTTER_SMALL },
  corner: { flex: 1, minWidth: 0 },
});
