import { StyleSheet } from 'react-native';
import { Icon } from '#/components/images/Icon';
import { StyledButton } from '#/components/StyledButton';
import { Style } from '#/theme/Style';
import { ButtonType } from '#/uikit/buttons/ButtonType';
import { useTheme } from '#/uikit/theme/ThemeProvider';

interface IconLabelButtonProps {
  icon: string;
  text: string;
  type?: ButtonType;
  accessibilityLabel?: string;
  testID?: string;
  onPress: () => void;
}

export const BUTTON_ICON_SIZE = 22;

/** A page's button with an icon before its text; icon-only types show just the icon. */
export function IconLabelButton({
  icon,
  type = ButtonType.PRIMARY,
  ...props
}: IconLabelButtonProps) {
  const { colors } = useTheme();
  const fill =
    (type === ButtonType.PRIMARY && colors.primaryCtaDefaultText) ||
    (type === ButtonType.SECONDARY && colors.secondaryCtaDefaultText) ||
    Style.DEFAULT_ICON_COLOR;
  const glyph = (
    <Icon
      fill={fill}
      height={BUTTON_ICON_SIZE}
      icon={icon}
      style={styles.icon}
      width={BUTTON_ICON_SIZE}
    />
  );
  return <StyledButton {...props} beforeElement={glyph} icon={glyph} type={type} />;
}

const styles = StyleSheet.create({ icon: { padding: 0 } });
