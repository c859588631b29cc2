import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const Shared = createArtwork({
  viewBox: '0 0 17 15',
  hasFixedViewBox: true,
  layers: [
    solid('M3.3 5.5a3.2 3.2 0 1 0 6.4 0a3.2 3.2 0 1 0 -6.4 0zM.5 14.5c0-3.3 2.6-5 6-5s6 1.7 6 5z'),
    { path: 'M11.8 5.2c0-2 1-3 3.4-3M13.8.8l1.6 1.4-1.6 1.4', isLine: true, lineWidth: 1.2 },
  ],
});
