import { createArtwork } from './createArtwork';

export const VolumeOn = createArtwork({
  layers: [
    { path: 'M4 12v8h5.5l7 5.5v-19L9.5 12z', isLine: true, lineWidth: 2.6 },
    { path: 'M21 11.5a6 6 0 0 1 0 9', isLine: true, lineWidth: 2.6 },
  ],
});
