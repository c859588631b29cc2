import Svg from 'react-native-svg';
import { hexToRGBA } from '../colors/hexToRGBA';
import { parseColor } from '../colors/parseColor';
import { drawGlyph } from './glyphs/drawGlyph';
import type { Glyph } from './glyphs/shapes';

interface GlobalIconProps {
  glyph: Glyph;
  width: number;
  height: number;
  /** Without it the icon has its own colours. */
  fill?: string;
}

const OWN_COLOR = '#FFFFFF';

/** Draws one icon of the application's set; it says nothing, whoever places it does. */
export function GlobalIcon({ glyph, width, height, fill }: GlobalIconProps) {
  // Lines cross, so a colour that lets something through must do so for the icon as a whole.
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
      {drawGlyph(glyph, ({ color = OWN_COLOR }) => paint ?? color)}
    </Svg>
  );
}
