import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const ArrowUpIcon = createArtwork({
  layers: [solid('M0 23l4 4 12-12 12 12 4-4L16 7z')],
});
