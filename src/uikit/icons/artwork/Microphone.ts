import { createArtwork } from './createArtwork';

export const Microphone = createArtwork({
  viewBox: '0 0 435.2 435.2',
  layers: [
    {
      path: 'M217.6 18a66 66 0 0 1 66 66v112a66 66 0 0 1-132 0V84a66 66 0 0 1 66-66zM76 196a141.6 141.6 0 0 0 283.2 0M217.6 337.6v78M140 415.6h155.2',
      isLine: true,
      lineWidth: 35,
    },
  ],
});
