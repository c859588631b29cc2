import type { ComponentType } from 'react';
import { drawGlyph } from '../glyphs/drawGlyph';
import type { Glyph } from '../glyphs/shapes';
import { type ArtworkProps, IconBase } from '../IconBase';

const FILL = '#D8D8D8';

/** Which of an icon's inputs gives its colour, and which colour it has without them. */
const TONES = {
  fill: ({ fill }: ArtworkProps) => fill ?? FILL,
  fillOrWhite: ({ fill }: ArtworkProps) => fill ?? 'white',
  colorOrBlack: ({ color, fill }: ArtworkProps) => color || fill || '#000000',
};

interface Artwork {
  layers: Glyph;
  viewBox?: string;
  /** No caller may look at another part of it. */
  hasFixedViewBox?: boolean;
  tone?: keyof typeof TONES;
}

/** An icon of the kit, drawn in one colour. */
export function createArtwork({
  layers,
  viewBox,
  hasFixedViewBox = false,
  tone = 'fill',
}: Artwork): ComponentType<ArtworkProps> {
  // biome-ignore lint/correctness/noComponentHookFactories: each is made once, as its module loads.
  return function ArtworkIcon(props: ArtworkProps) {
    const color = TONES[tone](props);
    return (
      <IconBase {...props} viewBox={hasFixedViewBox ? viewBox : (props.viewBox ?? viewBox)}>
        {drawGlyph(layers, () => color)}
      </IconBase>
    );
  };
}
