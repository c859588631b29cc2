import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const ArrowRight = createArtwork({
  layers: [solid('M9 0L5 4l12 12L5 28l4 4 16-16z')],
});
