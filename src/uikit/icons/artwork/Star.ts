import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const Star = createArtwork({
  viewBox: '0 0 14 12',
  hasFixedViewBox: true,
  layers: [
    solid('M7 0.5L8.5 4.4L12.7 4.6L9.5 7.3L10.5 11.4L7 9.1L3.5 11.4L4.5 7.3L1.3 4.6L5.5 4.4z'),
  ],
});
