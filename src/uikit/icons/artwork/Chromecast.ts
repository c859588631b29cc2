import { solid } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const Chromecast = createArtwork({
  layers: [
    {
      path: 'M4 11V8a2 2 0 0 1 2-2h20a2 2 0 0 1 2 2v16a2 2 0 0 1-2 2h-7',
      isLine: true,
      lineWidth: 2.4,
    },
    {
      path: 'M4 15.5A10.5 10.5 0 0 1 14.5 26M4 20.3a5.7 5.7 0 0 1 5.7 5.7',
      isLine: true,
      lineWidth: 2.4,
    },
    solid(
      'M8.5 10.5h15v11h-5.6a14 14 0 0 0-9.4-9.4zM3.2 25.2a1.6 1.6 0 1 0 3.2 0a1.6 1.6 0 1 0 -3.2 0z',
    ),
  ],
});
