import { Pressable, type PressableProps, StyleSheet } from 'react-native';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { toReadable } from '#/lib/colors/toReadable';
import { Style } from '#/theme/Style';
import { LLText } from './LLText';
import { useLLTheme } from './themeStore';

interface LLButtonProps extends Pick<PressableProps, 'disabled' | 'onPress' | 'role' | 'testID'> {
  text: string;
}

export function LLButton({ text, role = 'button', ...props }: LLButtonProps) {
  const theme = useLLTheme();
  const { disabled } = props;
  // White on a light brand colour would be illegible.
  const color = toReadable(theme.primaryButtonText, theme.primaryButtonBackground);
  const getBackground = (pressed: boolean) => {
    if (disabled) return hexToRGBA(theme.disabledButtonBackground, 0.25);
    return pressed ? theme.primaryPressedButtonBackground : theme.primaryButtonBackground;
  };
  return (
    <Pressable
      {...props}
      role={role}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: getBackground(pressed) },
        disabled && styles.disabled,
      ]}
    >
      <LLText style={{ color: disabled ? theme.disabledButtonText : color }} variant="bold">
        {text}
      </LLText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 16,
    borderRadius: Style.BORDER_RADIUS_L,
  },
  disabled: { opacity: 0.6 },
});
