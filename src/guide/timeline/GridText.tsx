import { StyleSheet, type TextStyle } from 'react-native';
import { weakMapMemoize } from 'reselect';
import { MAX_FONT_SCALE } from '#/components/QORText';
import { RTL_MARK } from '#/components/rtlText';
import { LeanText } from '#/platform/leanViews';
import { textDirection } from '#/platform/textDirection';

interface GridTextProps {
  /** Style sheet entries. */
  style: TextStyle;
  variant?: TextStyle | false;
  fontFamily?: string;
  alwaysFits?: boolean;
  children?: string;
}

/** A style sheet entry becomes a class in a browser, which is cheaper than an inline style. */
const getFontStyle = weakMapMemoize(
  (fontFamily?: string) => StyleSheet.create({ font: { fontFamily } }).font,
);

/** A line of text in a cell or the time bar, which is cheaper to mount than `QORText`. */
export function GridText({ style, variant, fontFamily, alwaysFits, children = '' }: GridTextProps) {
  // The layout direction isn't a prop.
  'use no memo';
  const { isRTL } = textDirection;
  return (
    <LeanText
      alwaysFits={alwaysFits}
      isRTL={isRTL}
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      styles={[style, variant, getFontStyle(fontFamily)]}
    >
      {isRTL ? RTL_MARK + children : children}
    </LeanText>
  );
}
