import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const WatchlistPlay = createArtwork({
  viewBox: '0 0 88 67',
  hasFixedViewBox: true,
  layers: [
    { path: 'M5 6h66M5 24h66M5 42h36M5 60h36', isLine: true, lineWidth: 7 },
    solid('M54 38.5v23a3 3 0 0 0 4.5 2.6l20-11.5a3 3 0 0 0 0-5.2l-20-11.5a3 3 0 0 0-4.5 2.6z'),
  ],
});
