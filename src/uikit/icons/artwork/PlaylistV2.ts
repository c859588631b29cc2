import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const PlaylistV2 = createArtwork({
  viewBox: '0 0 88 63',
  tone: 'fillOrWhite',
  layers: [
    {
      path: 'M12 3h64a9 9 0 0 1 9 9v39a9 9 0 0 1-9 9H12a9 9 0 0 1-9-9V12a9 9 0 0 1 9-9zM58 3v57M58 22h27M58 41h27',
      isLine: true,
      lineWidth: 5,
    },
    solid('M22 22v19a2 2 0 0 0 3 1.7l15.5-9.5a2 2 0 0 0 0-3.4L25 20.3a2 2 0 0 0-3 1.7z'),
  ],
});
