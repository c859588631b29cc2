import Svg, { Path } from 'react-native-svg';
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
  return (
    <Svg aria-hidden fill="none" height={height} viewBox="0 0 24 24" width={width}>
      {glyph.map(({ path, isLine, color = OWN_COLOR, lineWidth = 2 }) =>
        isLine ? (
          <Path
            d={path}
            key={path}
            stroke={fill ?? color}
            strokeLinecap="round"
            strokeLinejoin="round"
            strokeWidth={lineWidth}
          />
        ) : (
          <Path d={path} fill={fill ?? color} fillRule="evenodd" key={path} />
        ),
      )}
    </Svg>
  );
}
