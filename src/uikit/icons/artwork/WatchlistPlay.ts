import { line, solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const WatchlistPlay = createArtwork({
  viewBox: '0 0 24 24',
  hasFixedViewBox: true,
  layers: [
    line('M3 5h13M3 10h13M3 15h7'),
    solid('M14 12.5v7.5a.6.6 0 0 0 .9.5l5.8-3.7a.6.6 0 0 0 0-1L14.9 12a.6.6 0 0 0-.9.5z'),
  ],
});
