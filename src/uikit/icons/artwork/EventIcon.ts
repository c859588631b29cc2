import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const EventIcon = createArtwork({
  viewBox: '0 0 18 18',
  tone: 'fillOrWhite',
  layers: [
    solid('M7.3 9a1.7 1.7 0 1 0 3.4 0a1.7 1.7 0 1 0 -3.4 0z'),
    {
      path: 'M6 6a4.2 4.2 0 0 0 0 6M12 6a4.2 4.2 0 0 1 0 6M3.6 3.6a7.6 7.6 0 0 0 0 10.8M14.4 3.6a7.6 7.6 0 0 1 0 10.8',
      isLine: true,
      lineWidth: 1.5,
    },
  ],
});
