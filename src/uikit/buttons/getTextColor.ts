import { Colors } from '../colors/Colors';
import { ButtonType } from './ButtonType';
import { getPillColors, getPillState, type PillInputs } from './pillColors';

interface TextColorInputs extends PillInputs {
  type?: string;
  disabled?: boolean;
}

export function getTextColor({ type, disabled, ...inputs }: TextColorInputs): string | undefined {
  const { theme, focused } = inputs;
  const { colors } = theme;
  if (disabled) return Colors.GREY_DARKER;
  switch (type) {
    case ButtonType.PRIMARY:
      return focused ? colors.primaryCtaFocusText : colors.primaryCtaDefaultText;
    case ButtonType.SECONDARY:
      return focused ? colors.secondaryCtaFocusText : colors.secondaryCtaDefaultText;
    case ButtonType.PILL:
      return getPillColors(theme)(getPillState(inputs)).color;
    case ButtonType.TERTIARY:
      return focused ? Colors.BLACK : Colors.WHITE;
    default:
      return Colors.WHITE;
  }
}
