import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isWebOnly } from '../buttons/useWebAttributes';
import { useTheme } from '../theme/ThemeProvider';

export interface DateSliderProps {
  back?: ReactNode;
  text?: ReactNode;
  forward?: ReactNode;
}

const LIVE_REGION: object = isWebOnly ? { 'aria-live': 'polite', 'aria-atomic': true } : {};

/** The current date range between a back and a forward button. */
export function DateSlider({ back, text, forward }: DateSliderProps) {
  const { gap } = useTheme();
  return (
    <View style={styles.row}>
      {back}
      <View {...LIVE_REGION} style={[styles.range, { paddingHorizontal: gap }]}>
        {text}
      </View>
      {forward}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, width: '100%' },
  range: { alignItems: 'center', justifyContent: 'center' },
});
