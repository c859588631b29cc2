import type { Caller } from '../http/ServiceEnv';

/** The image formats in which a subject can be drawn. */
export type Shape =
  | 'wide'
  | 'poster'
  | 'cover'
  | 'square'
  | 'hero'
  | 'tallHero'
  | 'portrait'
  | 'cutout'
  | 'logo'
  | 'title'
  | 'avatar';

const styles = { 'qor.vantor': 'vantor', 'qor.second': 'harbour' } as const;

/**
 * Card artwork and channel logos aren't SVG, as in production: parsing and painting that would
 * dominate the cost of scrolling.
 */
const RASTER: Partial<Record<Shape, string>> = { wide: 'jpg', poster: 'jpg', logo: 'png' };

/** URL of the full-size image; the app replaces "original" to request other sizes. */
export const getSampleImageUrl = (
  { origin, realm }: Pick<Caller, 'origin' | 'realm'>,
  shape: Shape,
  subject: string,
) =>
  `${origin}/images/original/${styles[realm]}/${shape}/${encodeURIComponent(subject)}.${RASTER[shape] ?? 'svg'}`;
