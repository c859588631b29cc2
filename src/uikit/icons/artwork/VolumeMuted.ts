import { createArtwork } from './createArtwork';

export const VolumeMuted = createArtwork({
  layers: [
    { path: 'M4 12v8h5.5l7 5.5v-19L9.5 12z', isLine: true, lineWidth: 2.6 },
    { path: 'M21.5 12.5l7 7M28.5 12.5l-7 7', isLine: true, lineWidth: 2.6 },
  ],
});
