import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const PlayFromBeginning = createArtwork({
  viewBox: '0 0 19 21',
  hasFixedViewBox: true,
  layers: [
    { path: 'M2 2.5v4.8h4.8M2.6 7.3A8 8 0 1 1 1.7 11', isLine: true, lineWidth: 1.7 },
    solid('M7.5 8.3v6.2a.5.5 0 0 0 .8.4l4.7-3.1a.5.5 0 0 0 0-.8L8.3 7.9a.5.5 0 0 0-.8.4z'),
  ],
});
