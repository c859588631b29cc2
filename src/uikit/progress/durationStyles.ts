import { Colors } from '#/lib/colors/Colors';
import { createThemedStyles } from '../styling/createThemedStyles';

export const getDurationStyles = createThemedStyles((theme, fontSizeMultiplier: number) => ({
  duration: {
    marginStart: 12,
    color: Colors.WHITE,
    fontFamily: theme.fonts.secondaryName,
    fontSize: fontSizeMultiplier * theme.paragraphFontSize,
  },
}));
