import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const PlayCircle = createArtwork({
  layers: [
    {
      path: 'M2.2 15a12.8 12.8 0 1 0 25.6 0a12.8 12.8 0 1 0 -25.6 0z',
      isLine: true,
      lineWidth: 2.4,
    },
    solid('M11.8 9.8v10.4a.9.9 0 0 0 1.4.8l8-5.2a.9.9 0 0 0 0-1.6l-8-5.2a.9.9 0 0 0-1.4.8z'),
  ],
});
