import { line } from '../glyphs/shapes';
import { createArtwork } from './createArtwork';

export const PluginsIcon = createArtwork({
  layers: [line('M3 6h18M3 12h11M3 18h18M21 9l-3 3 3 3')],
});
