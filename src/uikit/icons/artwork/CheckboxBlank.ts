import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const CheckboxBlank = createArtwork({
  layers: [
    solid('M5 3h14a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2zM5 5v14h14V5z'),
  ],
});
