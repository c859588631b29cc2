import type { ComponentType } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  Text,
  type TextProps,
  type TextStyle,
} from 'react-native';
import { Colors } from '#/lib/colors/Colors';
import { MAX_FONT_SCALE } from '#/text/FontScaleContext';
import { DefaultNavigationWrapper, type NavigationWrapperProps } from '../DefaultNavigationWrapper';
import { getNumberValue } from '../elements/getNumberValue';
import { createThemedStyles } from '../styling/createThemedStyles';
import { getLineHeight, getLineHeightWithDirection } from '../styling/lineHeights';
import { useTheme } from '../theme/ThemeProvider';
import { theme as defaultTheme } from '../theme/theme';
import { Direction } from '../theme/vocabulary';
import { getAlignedText } from './getAlignedText';

type Length = number | string;

export interface TextBlockProps {
  text?: string;
  fontSizeMultiplier?: number;
  lineHeightMultiplier?: number;
  /** Overrides the line height computed from the multipliers. */
  lineHeight?: number;
  fontFamily?: string;
  fontWeight?: TextStyle['fontWeight'];
  color?: string;
  textAlign?: TextStyle['textAlign'];
  /** No limit when undefined or 0. */
  numberOfLines?: number;
  backgroundColor?: string;
  paddingStart?: Length;
  paddingEnd?: Length;
  paddingTop?: Length;
  paddingBottom?: Length;
  borderRadius?: Length;
  /** This and the next two are web only. */
  wordSpacing?: Length;
  fontSynthesis?: string;
  whiteSpace?: string;
  fullWidth?: boolean;
  style?: StyleProp<TextStyle>;
  /** Screen readers can jump to it. */
  isHeading?: boolean;
  /** Any action makes the text pressable. */
  action?: unknown;
  onPress?: () => void;
  navigationWrapper?: ComponentType<NavigationWrapperProps>;
  onLayout?: (event: LayoutChangeEvent & { lineHeight?: number }) => void;
  onTextLayout?: TextProps['onTextLayout'];
  /** The text's language, for screen readers. */
  language?: string;
  testID?: string;
}

const LINE_HEIGHT = 1.3;
/** A line of text is shorter than the minimum touch target. */
const TOUCH_AREA = { top: 13, bottom: 13, left: 8, right: 8 };

const getStyles = createThemedStyles(
  (
    theme,
    fontSizeMultiplier: number,
    lineHeightMultiplier: number,
    lineHeight: number | undefined,
    color: string,
    fontFamily: string | undefined,
    fontWeight: string | number | undefined,
    textAlign: string,
  ) => ({
    text: {
      color,
      fontSize: fontSizeMultiplier * theme.paragraphFontSize,
      lineHeight:
        theme.direction === Direction.RTL
          ? undefined
          : lineHeight ||
            getLineHeight(fontSizeMultiplier, lineHeightMultiplier, theme.paragraphFontSize),
      fontFamily: fontFamily || theme.fonts.secondaryName,
      fontWeight: fontWeight as TextStyle['fontWeight'],
      textAlign: textAlign as TextStyle['textAlign'],
    },
    direction: theme.direction === Direction.RTL ? { writingDirection: 'rtl' } : {},
  }),
);

/** Drops empty values, which would override other styles. */
function pickTruthy(styles: Record<string, unknown>): TextStyle {
  return Object.fromEntries(Object.entries(styles).filter(([, value]) => Boolean(value)));
}

/** A paragraph in the theme's body font. */
export function TextBlock({
  text = '',
  fontSizeMultiplier = 1,
  lineHeightMultiplier = LINE_HEIGHT,
  lineHeight,
  fontFamily,
  fontWeight = 400,
  color = Colors.WHITE,
  textAlign = 'auto',
  numberOfLines,
  fullWidth,
  style,
  isHeading = false,
  action,
  onPress,
  navigationWrapper: Wrapper = DefaultNavigationWrapper,
  onLayout,
  onTextLayout,
  language,
  testID,
  ...own
}: TextBlockProps) {
  const theme = useTheme();
  const styles = getStyles(
    theme,
    getNumberValue(fontSizeMultiplier, 1),
    getNumberValue(lineHeightMultiplier, 1),
    lineHeight,
    color,
    fontFamily,
    fontWeight,
    textAlign,
  );
  const given = pickTruthy({
    backgroundColor: own.backgroundColor,
    paddingStart: own.paddingStart,
    paddingEnd: own.paddingEnd,
    paddingTop: own.paddingTop,
    paddingBottom: own.paddingBottom,
    borderRadius: own.borderRadius,
    wordSpacing: own.wordSpacing,
    fontSynthesis: own.fontSynthesis,
    whiteSpace: own.whiteSpace,
    width: fullWidth && '100%',
  });
  // The reported line height uses the kit's default font size, not the theme's.
  const reportLayout = (event: LayoutChangeEvent) =>
    onLayout?.({
      ...event,
      lineHeight: getLineHeightWithDirection(
        fontSizeMultiplier,
        lineHeightMultiplier,
        defaultTheme.paragraphFontSize,
        theme.direction,
      ),
    });
  const block = (
    <Text
      accessibilityLanguage={language || undefined}
      accessibilityRole={isHeading && !action ? 'header' : undefined}
      ellipsizeMode="tail"
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      numberOfLines={numberOfLines || undefined}
      onLayout={onLayout && reportLayout}
      onTextLayout={onTextLayout}
      style={[styles.text, given, style, styles.direction]}
      testID={testID}
    >
      {getAlignedText(text, theme.direction === Direction.RTL)}
    </Text>
  );
  if (!action) return block;
  return (
    <Wrapper hitSlop={TOUCH_AREA} onPress={onPress} role="button">
      {block}
    </Wrapper>
  );
}
