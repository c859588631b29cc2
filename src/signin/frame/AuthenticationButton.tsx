import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '#/components/Button';
import { ButtonType } from '#/theme/ButtonType';

/** The primary, full-width button of the sign-in screens. */
export function AuthenticationButton({ style, ...props }: ButtonProps) {
  return (
    <Button
      fullWidth
      type={ButtonType.COLOR_MANAGEMENT_PRIMARY}
      {...props}
      style={[styles.button, style]}
    />
  );
}

const styles = StyleSheet.create({ button: { marginHorizontal: 0 } });
