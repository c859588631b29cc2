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

/** Card artwork is JPEG, as in production: painting SVG would dominate the cost of scrolling. */
const getExtension = (shape: Shape) => (shape === 'wide' || shape === 'poster' ? 'jpg' : 'svg');

/** URL of the full-size image; the app replaces "original" to request other sizes. */
export const getSampleImageUrl = (
  { origin, realm }: Pick<Caller, 'origin' | 'realm'>,
  shape: Shape,
  subject: string,
) =>
  `${origin}/images/original/${styles[realm]}/${shape}/${encodeURIComponent(subject)}.${getExtension(shape)}`;
