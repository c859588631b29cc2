import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const PlaySolid = createArtwork({
  layers: [
    solid(
      'M5 2.6v26.8a1.6 1.6 0 0 0 2.5 1.4l21-13.4a1.6 1.6 0 0 0 0-2.8l-21-13.4A1.6 1.6 0 0 0 5 2.6z',
    ),
  ],
});
