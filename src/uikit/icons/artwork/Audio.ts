import { createArtwork } from './createArtwork';

export const Audio = createArtwork({
  viewBox: '0 0 20 21',
  layers: [
    { path: 'M1.5 7.8v5.4h3.3L9 17V4L4.8 7.8z', isLine: true, lineWidth: 1.7 },
    { path: 'M12 7.7a4 4 0 0 1 0 5.6M14.6 5a8 8 0 0 1 0 11', isLine: true, lineWidth: 1.7 },
  ],
});
