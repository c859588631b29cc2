import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const Lock = createArtwork({
  layers: [
    {
      path: 'M9 14h14a3 3 0 0 1 3 3v10a3 3 0 0 1-3 3H9a3 3 0 0 1-3-3V17a3 3 0 0 1 3-3zM10 14V9a6 6 0 0 1 12 0v5',
      isLine: true,
      lineWidth: 2.6,
    },
    solid('M14 20.5a2 2 0 1 0 4 0a2 2 0 1 0 -4 0z'),
    solid('M15 21h2v5h-2z'),
  ],
});
