import { type PressableStateCallbackType, StyleSheet, type ViewStyle } from 'react-native';

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
});

/** A press must be felt at once, and a finger must hit. */
export const barButtonStyle = ({ pressed }: PressableStateCallbackType): ViewStyle[] =>
  pressed ? [styles.button, styles.pressed] : [styles.button];
