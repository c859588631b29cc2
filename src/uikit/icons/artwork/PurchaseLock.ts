import { box, circle, solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const PurchaseLock = createArtwork({
  viewBox: '0 0 75 92',
  tone: 'fillOrWhite',
  layers: [
    {
      path: `${box(6, 38, 63, 48, 9)}M20 38V23.5a17.5 17.5 0 0 1 35 0V38`,
      isLine: true,
      lineWidth: 7,
    },
    solid(circle(37.5, 58, 5.5)),
    solid('M35 60h5v11.5a2.5 2.5 0 0 1-5 0z'),
  ],
});
