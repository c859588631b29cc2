import { Pressable, type PressableProps, StyleSheet } from 'react-native';
import { focus } from '#/platform/focus';

export const TOUCH_SIZE = 44;

/** A top bar button with a minimum touch target and immediate press feedback. */
export function BarPressable({ onPress, style, ...pressableProps }: PressableProps) {
  return (
    <Pressable
      role="button"
      {...pressableProps}
      onPress={focus.track(onPress)}
      style={state => [
        styles.area,
        typeof style === 'function' ? style(state) : style,
        state.pressed && styles.pressed,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  area: {
    minWidth: TOUCH_SIZE,
    minHeight: TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.5 },
});
