import { line } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const WatchlistAdd = createArtwork({
  viewBox: '0 0 24 24',
  hasFixedViewBox: true,
  layers: [line('M3 5h13M3 10h13M3 15h7M17.5 13.5v7M14 17h7')],
});
