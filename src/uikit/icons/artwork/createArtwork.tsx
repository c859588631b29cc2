import type { ComponentType } from 'react';
import { renderGlyph } from '../glyphs/renderGlyph';
import type { Glyph } from '../glyphs/shapes';
import { type ArtworkProps, IconBase } from '../IconBase';

const FILL = '#D8D8D8';

/** Which prop sets an icon's colour, and the default without it. */
const TONES = {
  fill: ({ fill }: ArtworkProps) => fill ?? FILL,
  fillOrWhite: ({ fill }: ArtworkProps) => fill ?? 'white',
  colorOrBlack: ({ color, fill }: ArtworkProps) => color || fill || '#000000',
};

interface Artwork {
  layers: Glyph;
  viewBox?: string;
  /** Ignores the caller's `viewBox`. */
  hasFixedViewBox?: boolean;
  tone?: keyof typeof TONES;
}

/** Creates a single-colour kit icon. */
export function createArtwork({
  layers,
  viewBox,
  hasFixedViewBox = false,
  tone = 'fill',
}: Artwork): ComponentType<ArtworkProps> {
  // biome-ignore lint/correctness/noComponentHookFactories: each is created once, at module load.
  return function ArtworkIcon(props: ArtworkProps) {
    const color = TONES[tone](props);
    return (
      <IconBase {...props} viewBox={hasFixedViewBox ? viewBox : (props.viewBox ?? viewBox)}>
        {renderGlyph(layers, () => color)}
      </IconBase>
    );
  };
}
