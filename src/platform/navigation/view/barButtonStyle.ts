import { type PressableStateCallbackType, StyleSheet, type ViewStyle } from 'react-native';

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
});

/** Gives immediate press feedback and a large enough touch target. */
export const barButtonStyle = ({ pressed }: PressableStateCallbackType): ViewStyle[] =>
  pressed ? [styles.button, styles.pressed] : [styles.button];
