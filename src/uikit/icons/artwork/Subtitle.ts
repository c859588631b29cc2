import { createArtwork } from './createArtwork';

export const Subtitle = createArtwork({
  viewBox: '0 0 20 16',
  layers: [
    {
      path: 'M2.5 1h15A1.5 1.5 0 0 1 19 2.5v8a1.5 1.5 0 0 1-1.5 1.5H7l-3.5 3v-3h-1A1.5 1.5 0 0 1 1 10.5v-8A1.5 1.5 0 0 1 2.5 1zM4.5 5h2M9.5 5h6M4.5 8.5h6M13.5 8.5h2',
      isLine: true,
      lineWidth: 1.5,
    },
  ],
});
