import type { ReactElement } from 'react';
import { Path } from 'react-native-svg';
import type { Glyph, Layer } from './shapes';

/** Renders a glyph's layers as SVG paths. */
export function renderGlyph(glyph: Glyph, getColor: (layer: Layer) => string): ReactElement[] {
  return glyph.map(layer => {
    const { path, isLine, lineWidth = 2 } = layer;
    const color = getColor(layer);
    return isLine ? (
      <Path
        d={path}
        fill="none"
        key={path}
        stroke={color}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={lineWidth}
      />
    ) : (
      <Path d={path} fill={color} fillRule="evenodd" key={path} />
    );
  });
}
