import { useWindowDimensions } from 'react-native';
import { Style } from '#/theme/Style';

/** Returns the height of a page's cover and the offset at which the text starts. */
export function useCoverSizes() {
  // Both values depend on the window size, which the React compiler can't track.
  'use no memo';
  useWindowDimensions();
  return {
    coverHeight: Style.PLAYLIST_PARALLAX_IMAGE_HEIGHT,
    textStart: Style.PARALLAX_CONTENT_START_HEIGHT,
  };
}
