import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TitleText } from '../text/TitleText';

interface SectionHeaderProps {
  title?: ReactNode;
  buttons?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A section's title and buttons, over a rule. */
export function SectionHeader({ title, buttons, style, testID }: SectionHeaderProps) {
  return (
    <View style={[styles.row, style]} testID={testID}>
      {!!title && (
        <View accessibilityRole="header" accessible style={styles.title}>
          <TitleText>{title}</TitleText>
        </View>
      )}
      {!!buttons && <View style={styles.buttons}>{buttons}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    paddingBottom: 8,
    borderBottomWidth: 1,
    borderBottomColor: 'white',
  },
  title: { flexShrink: 1 },
  buttons: { marginStart: 'auto' },
});
