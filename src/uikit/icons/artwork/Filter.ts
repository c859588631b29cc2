import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const Filter = createArtwork({
  viewBox: '0 0 24 24',
  tone: 'colorOrBlack',
  layers: [
    solid('M0 4h24v2H0zM0 11h24v2H0zM0 18h24v2H0z'),
    solid('M11 2h2.5v6H11zM17.5 9H20v6h-2.5zM4 16h2.5v6H4z'),
  ],
});
