import { line } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const WatchlistAdded = createArtwork({
  viewBox: '0 0 24 24',
  hasFixedViewBox: true,
  layers: [line('M3 5h13M3 10h13M3 15h7M15 14.5l5 5M20 14.5l-5 5')],
});
