import { useWindowDimensions } from 'react-native';
import { Style } from '#/theme/Style';

/** How high the cover of a page is, and where on it the text begins. */
export function useCoverSizes() {
  // Both follow the window, which the compiler doesn't see.
  'use no memo';
  useWindowDimensions();
  return {
    coverHeight: Style.PLAYLIST_PARALLAX_IMAGE_HEIGHT,
    textStart: Style.PARALLAX_CONTENT_START_HEIGHT,
  };
}
