import { Pressable, StyleSheet, View } from 'react-native';
import type { BackButtonOptions } from '../types';
import { barButtonStyle } from './barButtonStyle';
import { useIsRTL } from './useIsRTL';

interface BackButtonProps {
  options?: BackButtonOptions;
  onPress(): void;
}

/** Points to where the screen below lies, without need of a picture. */
export function BackButton({ options = {}, onPress }: BackButtonProps) {
  const angle = useIsRTL() ? '135deg' : '-45deg';
  const borderColor = options.color ?? '#FFFFFF';
  return (
    <Pressable
      aria-label={options.accessibilityLabel}
      onPress={onPress}
      role="button"
      style={barButtonStyle}
      testID={options.testID}
    >
      <View style={[styles.chevron, { borderColor, transform: [{ rotate: angle }] }]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chevron: { width: 12, height: 12, borderTopWidth: 2, borderLeftWidth: 2, marginStart: 5 },
});
