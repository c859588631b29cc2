import { Text } from 'react-native';
import { Colors } from '#/lib/colors/Colors';
import { MAX_FONT_SCALE } from '#/text/FontScaleContext';
import { createThemedStyles } from '../styling/createThemedStyles';
import { getAlignedText } from '../text/getAlignedText';
import { useTheme } from '../theme/ThemeProvider';
import { Direction } from '../theme/vocabulary';

interface HeadingProps {
  text?: string;
  fontSizeMultiplier?: number;
  testID?: string;
}

const getStyles = createThemedStyles((theme, fontSizeMultiplier: number) => ({
  heading: {
    color: Colors.WHITE,
    fontFamily: theme.fonts.primaryName,
    fontSize: fontSizeMultiplier * theme.primaryHeadingFontSize,
    textAlign: 'auto',
    textShadowColor: Colors.BLACK,
    textShadowOffset: { width: 1, height: 1 },
    ...(theme.direction === Direction.RTL && { writingDirection: 'rtl' }),
  },
}));

/** A page's heading. */
export function Heading({ text = '', fontSizeMultiplier = 1, testID }: HeadingProps) {
  const theme = useTheme();
  return (
    <Text
      accessibilityRole="header"
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      style={getStyles(theme, fontSizeMultiplier).heading}
      testID={testID}
    >
      {getAlignedText(text, theme.direction === Direction.RTL)}
    </Text>
  );
}
