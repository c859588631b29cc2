import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const Episode = createArtwork({
  viewBox: '0 0 88 63',
  tone: 'fillOrWhite',
  layers: [
    {
      path: 'M12 3h64a9 9 0 0 1 9 9v39a9 9 0 0 1-9 9H12a9 9 0 0 1-9-9V12a9 9 0 0 1 9-9z',
      isLine: true,
      lineWidth: 5,
    },
    solid('M35.5 20v23a2 2 0 0 0 3 1.7l18.7-11.5a2 2 0 0 0 0-3.4L38.5 18.3a2 2 0 0 0-3 1.7z'),
  ],
});
