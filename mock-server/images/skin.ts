import { round } from './shapes';

export interface Tones {
  body: string;
  /** Of the body, where a little light reaches it. */
  shade: string;
  /** Where the light falls. */
  rim: string;
  hair: string;
  glove: string;
  gloveShade: string;
  shorts: string;
  shortsShade: string;
  trim: string;
}

/** Names the gradient with which a body is filled. */
export const getSkin = ({ shade }: Tones) => `skin${shade.slice(1)}`;

/** A shape, and its darker side on which no light falls. */
export const lit = (path: string, fill: string, rim: string, depth = 4): string =>
  `<path d="${path}" fill="${rim}"/><path d="${path}" fill="${fill}" transform="translate(${-depth} ${round(depth * 0.45)})"/>`;
export const drawSkin = (path: string, tones: Tones, depth?: number) =>
  lit(path, `url(#${getSkin(tones)})`, tones.rim, depth);
