import { useRef } from 'react';
import { StyleSheet, View, type ViewInstance, type ViewProps } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { isAndroid } from '#/base/deviceType';
import { useKeyboardCover } from '#/platform/keyboard/useKeyboardCover';

/**
 * Ends its children above Android's keyboard, whose scroll views then reveal the focused input. On
 * iOS the screens and the scroll views avoid the keyboard themselves.
 */
export function AboveKeyboard({ style, children, ...view }: ViewProps) {
  const frame = useRef<ViewInstance>(null);
  const cover = useKeyboardCover(frame);
  const keyboardSpace = useAnimatedStyle(() => ({ height: cover.get() }));
  return (
    <View {...view} collapsable={false} ref={frame} style={[styles.frame, style]}>
      {children}
      {isAndroid && <Animated.View style={keyboardSpace} />}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
