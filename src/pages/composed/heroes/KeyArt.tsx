import { cloneElement } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { Style } from '#/theme/Style';
import { useTheme } from '#/uikit/theme/ThemeProvider';
import type { BuiltImage } from './types';

export const KEY_ART_ASPECT_RATIO = 16 / 9;

/** A hero's image, uncropped. */
export function KeyArt({ image }: { image: BuiltImage }) {
  const window = useWindowDimensions();
  const { maxContentWidth } = useTheme();
  const width = Math.min(window.width, maxContentWidth || window.width) - 2 * Style.CONTENT_PADDING;
  const size = { width, height: width / KEY_ART_ASPECT_RATIO };
  return (
    <View style={{ ...size, alignSelf: 'center' }}>
      {cloneElement(image, { ...size, resizeMode: 'contain' })}
    </View>
  );
}
