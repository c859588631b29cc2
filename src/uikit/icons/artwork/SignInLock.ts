import { line } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const SignInLock = createArtwork({
  viewBox: '0 0 29 26',
  tone: 'fillOrWhite',
  layers: [
    line('M6.5 6.5a4.5 4.5 0 1 0 9 0a4.5 4.5 0 1 0 -9 0zM2 24c0-5.5 3.8-8.5 9-8.5 1 0 2 .1 2.9.4'),
    line(
      'M19 18h7a1 1 0 0 1 1 1v5a1 1 0 0 1-1 1h-7a1 1 0 0 1-1-1v-5a1 1 0 0 1 1-1zM20 18v-1.5a2.5 2.5 0 0 1 5 0V18',
    ),
  ],
});
