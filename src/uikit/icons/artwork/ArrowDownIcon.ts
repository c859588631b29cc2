import { createArtwork } from './createArtwork';

export const ArrowDownIcon = createArtwork({
  layers: [{ path: 'M1.5 9L16 23 30.5 9', isLine: true, lineWidth: 3 }],
});
