import { Pressable, StyleSheet, View } from 'react-native';
import type { BackButtonOptions } from '../types';
import { barButtonStyle } from './barButtonStyle';
import { ImageBarButton, isImage } from './ImageBarButton';
import { useIsRTL } from './useIsRTL';

interface BackButtonProps {
  options?: BackButtonOptions;
  onPress(): void;
}

/** Without a custom icon, shows a chevron that respects the layout direction. */
export function BackButton({ options = {}, onPress }: BackButtonProps) {
  const angle = useIsRTL() ? '45deg' : '-45deg';
  const { accessibilityLabel, color: borderColor = '#FFFFFF', icon, testID } = options;
  if (isImage(icon)) return <ImageBarButton button={options} onPress={onPress} />;
  return (
    <Pressable
      aria-label={accessibilityLabel}
      onPress={onPress}
      role="button"
      style={barButtonStyle}
      testID={testID}
    >
      <View style={[styles.chevron, { borderColor, transform: [{ rotate: angle }] }]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chevron: { width: 12, height: 12, borderTopWidth: 2, borderStartWidth: 2, marginStart: 5 },
});
