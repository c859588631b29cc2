import { Image, type ImageSourcePropType, Pressable, StyleSheet, Text } from 'react-native';
import { focus } from '../../focus';
import type { ImageButton } from '../types';
import { barButtonStyle } from './barButtonStyle';

export const isImage = (icon: unknown): icon is ImageSourcePropType =>
  typeof icon === 'number' || (typeof icon === 'object' && icon !== null && 'uri' in icon);

interface ImageBarButtonProps {
  button: Omit<ImageButton, 'id'>;
  onPress(): void;
}

export function ImageBarButton({ button, onPress }: ImageBarButtonProps) {
  const { accessibilityLabel, color, disabled, icon, testID, text } = button;
  return (
    <Pressable
      aria-label={accessibilityLabel ?? text}
      disabled={disabled}
      onPress={focus.track(onPress)}
      role="button"
      style={barButtonStyle}
      testID={testID}
    >
      {isImage(icon) ? (
        <Image source={icon} resizeMode="contain" style={styles.icon} tintColor={color} />
      ) : (
        <Text style={{ color }}>{text}</Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({ icon: { width: 24, height: 24 } });
