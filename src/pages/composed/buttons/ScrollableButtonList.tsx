import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { MouseScroll } from '#/platform/mouseScroll';
import { Style } from '#/theme/Style';

interface ScrollableButtonListProps {
  buttons: ReactElement[];
  gap: number;
  /** Styles the scrolling content. */
  style?: ViewStyle;
}

/** A row of buttons that scrolls sideways. */
export function ScrollableButtonList({ buttons, gap, style }: ScrollableButtonListProps) {
  return (
    <MouseScroll style={styles.frame}>
      <ScrollView
        contentContainerStyle={[styles.row, style, { columnGap: gap }]}
        horizontal
        scrollEnabled={buttons.length > 1}
        showsHorizontalScrollIndicator={false}
      >
        {buttons.map(button => (
          <View key={button.key}>{button}</View>
        ))}
      </ScrollView>
    </MouseScroll>
  );
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1 },
  row: { flexGrow: 1, alignItems: 'center', paddingHorizontal: Style.CONTENT_PADDING },
});
