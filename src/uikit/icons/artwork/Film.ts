import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const Film = createArtwork({
  viewBox: '0 0 89 84',
  tone: 'fillOrWhite',
  layers: [
    {
      path: 'M10 34h69a6 6 0 0 1 6 6v35a6 6 0 0 1-6 6H10a6 6 0 0 1-6-6V40a6 6 0 0 1 6-6zM5 32L3 20.5 80 4l2.2 11.5zM25 16l8.5 10M49 10.8l8.5 10',
      isLine: true,
      lineWidth: 5,
    },
    solid('M37.5 47v21a2 2 0 0 0 3 1.7l17-10.5a2 2 0 0 0 0-3.4l-17-10.5a2 2 0 0 0-3 1.7z'),
  ],
});
