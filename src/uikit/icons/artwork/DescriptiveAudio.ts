import { createArtwork } from './createArtwork';

export const DescriptiveAudio = createArtwork({
  viewBox: '0 0 56 20',
  tone: 'fillOrWhite',
  layers: [
    {
      path: 'M2 17L8 3l6 14M4.2 12.2h7.6M20 3v14h3.5a7 7 0 0 0 0-14zM36 6.5a6 6 0 0 1 0 7M41.5 4a9.4 9.4 0 0 1 0 12M47 1.8a13 13 0 0 1 0 16.4',
      isLine: true,
      lineWidth: 2.2,
    },
  ],
});
