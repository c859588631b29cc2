import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const Play = createArtwork({
  layers: [
    solid('M12 9v14a1.2 1.2 0 0 0 1.8 1L25 17a1.2 1.2 0 0 0 0-2L13.8 8A1.2 1.2 0 0 0 12 9z'),
  ],
});
