import { round } from './shapes';

export interface Tones {
  body: string;
  /** Colour of the body's partly lit side. */
  shade: string;
  /** Colour of the rim light. */
  rim: string;
  hair: string;
  glove: string;
  gloveShade: string;
  shorts: string;
  shortsShade: string;
  trim: string;
}

/** The id of the body's fill gradient. */
export const getSkin = ({ shade }: Tones) => `skin${shade.slice(1)}`;

/** Draws a shape with a rim light on one edge. */
export const lit = (path: string, fill: string, rim: string, depth = 4): string =>
  `<path d="${path}" fill="${rim}"/><path d="${path}" fill="${fill}" transform="translate(${-depth} ${round(depth * 0.45)})"/>`;
export const drawSkin = (path: string, tones: Tones, depth?: number) =>
  lit(path, `url(#${getSkin(tones)})`, tones.rim, depth);
