import { createArtwork } from './createArtwork';

export const Fullscreen = createArtwork({
  viewBox: '0 0 18 18',
  layers: [
    {
      path: 'M1.5 6V3.5a2 2 0 0 1 2-2H6M12 1.5h2.5a2 2 0 0 1 2 2V6M16.5 12v2.5a2 2 0 0 1-2 2H12M6 16.5H3.5a2 2 0 0 1-2-2V12',
      isLine: true,
      lineWidth: 1.8,
    },
  ],
});
