import { line } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const Sort = createArtwork({
  viewBox: '0 0 24 24',
  tone: 'colorOrBlack',
  layers: [line('M2 6h12M2 12h9M2 18h6M19 5v14M15.5 15.5L19 19l3.5-3.5')],
});
