import type { TextStyle } from 'react-native';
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
  children?: string;
}

const getFontStyle = weakMapMemoize((fontFamily?: string): TextStyle => ({ fontFamily }));

/** A line of text in a cell or the time bar, which is cheaper to mount than `QORText`. */
export function GridText({ style, variant, fontFamily, children = '' }: GridTextProps) {
  // The layout direction isn't a prop.
  'use no memo';
  const { isRTL } = textDirection;
  return (
    <LeanText
      isRTL={isRTL}
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      styles={[style, variant, getFontStyle(fontFamily)]}
    >
      {isRTL ? RTL_MARK + children : children}
    </LeanText>
  );
}
