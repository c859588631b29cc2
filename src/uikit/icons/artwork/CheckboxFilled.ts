import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const CheckboxFilled = createArtwork({
  layers: [
    solid(
      'M5 3h14a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2zM10 17l9-9-1.4-1.4-7.6 7.6-3.6-3.6L5 12z',
    ),
  ],
});
