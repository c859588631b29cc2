import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const Arrow = createArtwork({
  layers: [solid('M23 0l4 4-12 12 12 12-4 4L7 16z')],
});
