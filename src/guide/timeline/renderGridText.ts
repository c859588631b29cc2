import { StyleSheet, type TextStyle } from 'react-native';
import { weakMapMemoize } from 'reselect';
import { renderLeanText } from '#/platform/leanViews';
import { textDirection } from '#/platform/textDirection';
import { MAX_FONT_SCALE } from '#/text/FontScaleContext';
import { RTL_MARK } from '#/text/rtlText';

interface GridText {
  /** Style sheet entries. */
  style: TextStyle;
  variant?: TextStyle | false;
  fontFamily?: string;
  /** The width that the text can take. */
  room?: number;
  children?: string;
}

/** A style sheet entry becomes a class in a browser, which is cheaper than an inline style. */
const getFontStyle = weakMapMemoize(
  (fontFamily?: string) => StyleSheet.create({ font: { fontFamily } }).font,
);

/**
 * A line of text in a cell or the time bar. It is cheaper to mount than `QORText`, and no component,
 * because React's work for each of those adds up while the grid scrolls.
 */
export function renderGridText({ style, variant, fontFamily, room, children = '' }: GridText) {
  const { isRTL } = textDirection;
  return renderLeanText({
    room,
    isRTL,
    maxFontSizeMultiplier: MAX_FONT_SCALE,
    styles: [style, variant, getFontStyle(fontFamily)],
    children: isRTL ? RTL_MARK + children : children,
  });
}
