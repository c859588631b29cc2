/*
 * Turns a fighter's slug and a palette into a positioned SVG group. The slug alone seeds the
 * random choices in `getLooks`, while the palette alone decides the colours in `getTones`, so one
 * fighter can appear in different colours with the same body and hair. `place` brings both
 * together with a stance and hands them to `drawFigure`.
 */
import { createRandom } from '../content/createRandom';
import { fighters } from '../content/fighters';
import { drawFigure } from './figure';
import type { Looks } from './head';
import { mix, type Palette } from './palettes';
import type { Tones } from './skin';
import { type Pose, type Stance, stances } from './stances';

/** A fighter's appearance, consistent across images. */
export function getLooks(slug = ''): Looks {
  const random = createRandom(`looks ${slug}`);
  const fighter = fighters.find(known => known.slug === slug);
  if (fighter?.division.code.startsWith('WOMENS')) {
    const hair = random.pick(['bun', 'tail', 'braid', 'curls'] as const);
    return { hair, hasBeard: false, hasTop: true, build: 0.88 };
  }
  // Build follows the division's pounds: 170 gives 0.86 + 170 / 1100, about 1.01. An unknown or
  // empty slug also ends up here and uses the same 170.
  return {
    hair: random.pick(['none', 'short', 'short', 'flat', 'locs', 'curls'] as const),
    hasBeard: random.below(5) < 2,
    hasTop: false,
    build: 0.86 + (fighter?.division.pounds ?? 170) / 1100,
  };
}

export const getTones = ({ accent, deep, field, ground, light }: Palette): Tones => ({
  body: ground,
  shade: mix(ground, field, 0.28),
  rim: accent,
  hair: mix(ground, '#000000', 0.4),
  glove: light,
  gloveShade: mix(light, deep, 0.3),
  shorts: mix(deep, field, 0.3),
  shortsShade: mix(deep, ground, 0.35),
  trim: accent,
});

export interface Placing {
  pose: Pose | Stance;
  /** Position of the base of the neck. */
  x: number;
  y: number;
  scale: number;
  isMirrored?: boolean;
  lean?: number;
  /** Extra SVG for something held or worn, in the figure's coordinates. */
  extra?: string;
}

/** Draws a fighter at the given position. */
export function place(slug: string | undefined, palette: Palette, placing: Placing): string {
  const { extra = '', isMirrored, lean = 0, pose, scale, x, y } = placing;
  const stance = typeof pose === 'string' ? stances[pose] : pose;
  // Only the horizontal scale changes sign, so 0.5 mirrored becomes scale(-0.500 0.500) and the
  // figure stays upright. SVG applies the rotation before the scale, which means that mirroring
  // also flips the direction of `lean`.
  const side = isMirrored ? -scale : scale;
  const figure = drawFigure(stance, getLooks(slug), getTones(palette));
  return `<g transform="translate(${Math.round(x)} ${Math.round(y)}) scale(${side.toFixed(3)} ${scale.toFixed(3)}) rotate(${lean})">${figure}${extra}</g>`;
}
