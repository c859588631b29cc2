import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

/** Duration of the enter and exit animations. */
export const POP_UP_DURATION = 600;

const HIDDEN_OFFSET = 150;

interface PopUpProps {
  /** Accessibility label. */
  label?: string;
  /** From `useOverlayTransition`: 0 when hidden, 1 when fully visible. */
  progress: SharedValue<number>;
  style: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/** Slides up to the centre of the window, over a backdrop that blocks touches. */
export function PopUp({ label, progress, style, testID, children }: PopUpProps) {
  const fade = useAnimatedStyle(() => ({ opacity: progress.get() }));
  const rise = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - progress.get()) * HIDDEN_OFFSET }],
  }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.shade, fade]}>
      <Animated.View
        accessibilityLabel={label}
        accessibilityViewIsModal
        aria-modal
        role="dialog"
        style={[style, rise]}
        testID={testID}
      >
        {children}
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  shade: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
});
