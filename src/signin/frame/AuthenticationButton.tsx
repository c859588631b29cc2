import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '#/components/Button';
import { ButtonType } from '#/theme/ButtonType';
import { Style } from '#/theme/Style';
import { hexToRGBA } from '#/uikit/colors/hexToRGBA';

/** The primary, full-width button of the sign-in screens. */
export function AuthenticationButton({ style, ...props }: ButtonProps) {
  const isDisabledPrimary = props.disabled && !props.type;
  return (
    <Button
      fullWidth
      type={ButtonType.COLOR_MANAGEMENT_PRIMARY}
      {...props}
      style={[styles.button, isDisabledPrimary && styles.disabled, style]}
    />
  );
}

const styles = StyleSheet.create({
  button: { marginHorizontal: 0 },
  /** Translucent, because the default grey disappears on some realms' backgrounds. */
  disabled: { backgroundColor: hexToRGBA(Style.WHITE_COLOR, 0.08), borderColor: 'transparent' },
});
