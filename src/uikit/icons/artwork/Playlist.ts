import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const Playlist = createArtwork({
  viewBox: '0 0 35 35',
  layers: [
    solid(
      'M8 2h19v3H8zM4.5 8h26v3h-26zM4 14h27a3 3 0 0 1 3 3v13a3 3 0 0 1-3 3H4a3 3 0 0 1-3-3V17a3 3 0 0 1 3-3z',
    ),
  ],
});
