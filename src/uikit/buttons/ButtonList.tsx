import type { ReactNode, Ref } from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

interface ButtonListProps {
  /** Scrolls the buttons in a single row instead of wrapping. */
  isScrollable?: boolean;
  gap?: ViewStyle['gap'];
  paddingTop?: number;
  paddingBottom?: number;
  paddingStart?: number;
  paddingEnd?: number;
  testID?: string;
  ref?: Ref<ScrollViewInstance>;
  children?: ReactNode;
}

/** A row of buttons. */
export function ButtonList({
  isScrollable = false,
  testID,
  ref,
  children,
  ...spacing
}: ButtonListProps) {
  if (!isScrollable) {
    return (
      <View style={[styles.line, styles.wrapping, spacing]} testID={testID}>
        {children}
      </View>
    );
  }
  return (
    <ScrollView
      contentContainerStyle={[styles.line, spacing]}
      horizontal
      ref={ref}
      showsHorizontalScrollIndicator={false}
      style={styles.low}
      testID={testID}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  wrapping: { flexWrap: 'wrap' },
  low: { flexGrow: 0 },
});
