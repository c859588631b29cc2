import { cloneElement } from 'react';
import { View, type ViewStyle } from 'react-native';
import type { BuiltElement } from '../../elements/builtElements';
import { useTheme } from '../../theme/ThemeProvider';
import { getScaleMultiplier, getWideTopMargin, IMAGE_RATIO, isWideViewport } from './heroLayout';

interface KeyArtProps {
  image?: BuiltElement;
  /** The window's size. */
  width: number;
  height: number;
  testID?: string;
}

/** The hero's 16:9 image in the thumbnail art style. */
export function KeyArt({ image, width, height, testID }: KeyArtProps) {
  const theme = useTheme();
  if (!image) return null;
  const scale = getScaleMultiplier(theme);
  const frameWidth = Math.min(width, theme.maxContentWidth || width) - 2 * theme.gutter;
  const frame: ViewStyle = isWideViewport(theme)
    ? {
        flex: 1,
        justifyContent: 'center',
        marginTop: getWideTopMargin(theme),
        marginStart: 30 * scale,
        maxHeight: 510 * scale,
      }
    : { alignSelf: 'center', width: frameWidth, height: frameWidth * IMAGE_RATIO };
  return (
    <View style={frame}>
      {cloneElement(image, { resizeMode: 'contain', width, height, testID })}
    </View>
  );
}
