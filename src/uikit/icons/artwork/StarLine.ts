import { createArtwork } from './createArtwork';

export const StarLine = createArtwork({
  viewBox: '0 -2 32 32',
  layers: [
    {
      path: 'M16 1L19.8 10.3L29.8 11L22.1 17.5L24.5 27.2L16 21.9L7.5 27.2L9.9 17.5L2.2 11L12.2 10.3z',
      isLine: true,
      lineWidth: 1.8,
    },
  ],
});
