import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const MoveUp = createArtwork({
  viewBox: '0 0 436.346 436.346',
  layers: [
    solid('M172 388a46 46 0 1 0 92 0a46 46 0 1 0 -92 0zM168 306h100V176h82L218 16 86 176h82z'),
  ],
});
