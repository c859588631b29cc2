import { type PressableStateCallbackType, StyleSheet, type ViewStyle } from 'react-native';

import { getBarHeights } from '../metrics';

const styles = StyleSheet.create({
  button: {
    width: 48,
    height: Math.min(48, getBarHeights().topBarHeight),
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.5 },
});

/** Gives immediate press feedback and a large enough touch target. */
export const barButtonStyle = ({ pressed }: PressableStateCallbackType): ViewStyle[] =>
  pressed ? [styles.button, styles.pressed] : [styles.button];
