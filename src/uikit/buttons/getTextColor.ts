import { Colors } from '#/lib/colors/Colors';
import { ButtonType } from './ButtonType';
import { getPillColors, getPillState, type PillParams } from './pillColors';

interface TextColorParams extends PillParams {
  type?: string;
  disabled?: boolean;
}

export function getTextColor({ type, disabled, ...props }: TextColorParams): string | undefined {
  const { theme, focused } = props;
  const { colors } = theme;
  if (disabled) return Colors.GREY_DARKER;
  switch (type) {
    case ButtonType.PRIMARY:
      return focused ? colors.primaryCtaFocusText : colors.primaryCtaDefaultText;
    case ButtonType.SECONDARY:
      return focused ? colors.secondaryCtaFocusText : colors.secondaryCtaDefaultText;
    case ButtonType.PILL:
      return getPillColors(theme)(getPillState(props)).color;
    case ButtonType.TERTIARY:
      return focused ? Colors.BLACK : Colors.WHITE;
    default:
      return Colors.WHITE;
  }
}
