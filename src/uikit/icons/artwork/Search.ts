import { createArtwork } from './createArtwork';

export const Search = createArtwork({
  layers: [
    { path: 'M4 13.5a9.5 9.5 0 1 0 19 0a9.5 9.5 0 1 0 -19 0z', isLine: true, lineWidth: 3 },
    { path: 'M20.5 20.5l8.5 8.5', isLine: true, lineWidth: 3 },
  ],
});
