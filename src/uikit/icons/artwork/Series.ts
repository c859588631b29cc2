import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const Series = createArtwork({
  viewBox: '0 0 97 66',
  tone: 'fillOrWhite',
  layers: [
    {
      path: 'M12 3h59a9 9 0 0 1 9 9v33a9 9 0 0 1-9 9H12a9 9 0 0 1-9-9V12a9 9 0 0 1 9-9zM94 15v39a9 9 0 0 1-9 9H17',
      isLine: true,
      lineWidth: 5,
    },
    solid('M33 18v21a2 2 0 0 0 3 1.7l17-10.5a2 2 0 0 0 0-3.4L36 16.3a2 2 0 0 0-3 1.7z'),
  ],
});
