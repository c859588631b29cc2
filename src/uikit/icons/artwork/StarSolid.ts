import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const StarSolid = createArtwork({
  viewBox: '0 -2 32 32',
  layers: [
    solid(
      'M16 0.1L20.1 9.9L30.6 10.7L22.6 17.6L25.1 28L16 22.4L6.9 28L9.4 17.6L1.4 10.7L11.9 9.9z',
    ),
  ],
});
