import { StyleSheet, type ViewStyle } from 'react-native';

/**
 * For a list cell that renders nothing outside its bounds. Without it, the browser repaints every
 * mounted cell whenever the list mounts another.
 */
export const { containedCell } = StyleSheet.create({
  containedCell: { contain: 'layout paint' } as ViewStyle,
});
