import Svg from 'react-native-svg';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { parseColor } from '#/lib/colors/parseColor';
import { renderGlyph } from './glyphs/renderGlyph';
import type { Glyph } from './glyphs/shapes';

interface GlobalIconProps {
  glyph: Glyph;
  width: number;
  height: number;
  /** Defaults to the icon's own colours. */
  fill?: string;
}

const OWN_COLOR = '#FFFFFF';

/**
 * Renders an icon from the app's set. Hidden from screen readers: the caller provides the label.
 */
export function GlobalIcon({ glyph, width, height, fill }: GlobalIconProps) {
  // Strokes overlap, so a translucent colour's opacity is applied to the icon as a whole.
  const opacity = fill === undefined ? 1 : parseColor(fill)?.alpha;
  const paint = fill && hexToRGBA(fill, 1);
  return (
    <Svg
      aria-hidden
      fill="none"
      height={height}
      opacity={opacity}
      viewBox="0 0 24 24"
      width={width}
    >
      {renderGlyph(glyph, ({ color = OWN_COLOR }) => paint ?? color)}
    </Svg>
  );
}
