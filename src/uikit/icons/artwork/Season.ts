import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const Season = createArtwork({
  viewBox: '0 0 88 83',
  tone: 'fillOrWhite',
  layers: [
    {
      path: 'M24 3h40M14 13h60M12 23h64a9 9 0 0 1 9 9v39a9 9 0 0 1-9 9H12a9 9 0 0 1-9-9V32a9 9 0 0 1 9-9z',
      isLine: true,
      lineWidth: 5,
    },
    solid('M35.5 40v23a2 2 0 0 0 3 1.7l18.7-11.5a2 2 0 0 0 0-3.4L38.5 38.3a2 2 0 0 0-3 1.7z'),
  ],
});
