import { createArtwork } from './createArtwork';

export const ClosedCaption = createArtwork({
  viewBox: '0 0 48 32',
  tone: 'fillOrWhite',
  layers: [
    {
      path: 'M4 .5h40a3.5 3.5 0 0 1 3.5 3.5v24a3.5 3.5 0 0 1-3.5 3.5H4A3.5 3.5 0 0 1 .5 28V4A3.5 3.5 0 0 1 4 .5z',
      isLine: true,
      lineWidth: 1,
    },
    {
      path: 'M21.5 12.5a5.2 5.2 0 1 0 0 7M35.5 12.5a5.2 5.2 0 1 0 0 7',
      isLine: true,
      lineWidth: 2.6,
    },
  ],
});
