import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { Style } from '#/theme/Style';

/** Returns the height of a page's cover and where the text starts, which overlaps its end. */
export function useCoverSizes() {
  // Both values depend on the window size, which the React compiler can't track.
  'use no memo';
  useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const coverHeight = Style.PLAYLIST_PARALLAX_IMAGE_HEIGHT;
  const textOffset = Style.PARALLAX_CONTENT_START_HEIGHT;
  // The cover starts below the status bar.
  return { coverHeight, overlap: coverHeight - textOffset, textStart: top + textOffset };
}
