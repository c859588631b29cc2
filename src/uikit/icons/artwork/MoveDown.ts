import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const MoveDown = createArtwork({
  viewBox: '0 0 436.346 436.346',
  layers: [
    solid('M172 48a46 46 0 1 0 92 0a46 46 0 1 0 -92 0zM168 130h100v130h82L218 420 86 260h82z'),
  ],
});
