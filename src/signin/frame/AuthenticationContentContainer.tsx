import { StyleSheet, View, type ViewProps } from 'react-native';
import { Style } from '#/theme/Style';

/** Inputs and buttons are hard to scan when they span a tablet. */
const MAX_WIDTH = 480;

/** The content column: the full width on phones, centred on tablets. */
export function AuthenticationContentContainer({ children, style, ...viewProps }: ViewProps) {
  return (
    <View {...viewProps} style={[styles.outer, style]}>
      <View style={styles.column}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  outer: { width: '100%', alignItems: 'center', paddingHorizontal: Style.CONTENT_PADDING },
  column: { width: '100%', maxWidth: MAX_WIDTH },
});
