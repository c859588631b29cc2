import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const DotsMenu = createArtwork({
  viewBox: '0 0 512 512',
  hasFixedViewBox: true,
  layers: [
    solid(
      'M204 60a52 52 0 1 0 104 0a52 52 0 1 0 -104 0zM204 256a52 52 0 1 0 104 0a52 52 0 1 0 -104 0zM204 452a52 52 0 1 0 104 0a52 52 0 1 0 -104 0z',
    ),
  ],
});
