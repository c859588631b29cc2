import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '#/components/Button';
import { ButtonType } from '#/theme/ButtonType';
import { DISABLED_ON_PANEL } from '#/theme/buttonColors';

/** The primary, full-width button of the sign-in screens. */
export function AuthenticationButton({ style, ...props }: ButtonProps) {
  const isDisabledPrimary = props.disabled && !props.type;
  return (
    <Button
      fullWidth
      type={ButtonType.COLOR_MANAGEMENT_PRIMARY}
      {...props}
      style={[styles.button, isDisabledPrimary && DISABLED_ON_PANEL, style]}
    />
  );
}

const styles = StyleSheet.create({ button: { marginHorizontal: 0 } });
