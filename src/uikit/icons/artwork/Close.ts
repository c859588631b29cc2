import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const Close = createArtwork({
  layers: [
    solid(
      'M2.8 0L16 13.2 29.2 0 32 2.8 18.8 16 32 29.2 29.2 32 16 18.8 2.8 32 0 29.2 13.2 16 0 2.8z',
    ),
  ],
});
