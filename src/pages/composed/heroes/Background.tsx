import { cloneElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { Style } from '#/theme/Style';
import { ArtStyle } from '#/uikit/elements/vocabulary';
import { useTheme } from '#/uikit/theme/ThemeProvider';
import { BackgroundTypes } from '#/uikit/theme/vocabulary';
import { HeroGradients } from './HeroGradients';
import type { BuiltImage } from './types';

interface BackgroundProps {
  artStyle?: string;
  width: number;
  height: number;
  image?: BuiltImage;
  backgroundColor?: string;
}

const DEFAULT_BLUR = 30;
/** A blurred image needs little detail, and blurring a large one is slow. */
const BLURRED_SIZE = { width: 320, height: 180 };

/** A hero's backdrop: its image, blurred except behind a logo, or a plain colour. */
export function Background({ artStyle, width, height, image, backgroundColor }: BackgroundProps) {
  const { top } = useSafeAreaInsets();
  const { backgroundBlurAmount, backgroundType = BackgroundTypes.KEY_ART, colors } = useTheme();
  if (!image) return null;

  const isLogoStyle = artStyle === ArtStyle.LOGO_WITH_DESCRIPTION;
  const showsImage = isLogoStyle
    ? Boolean(image.props.source)
    : backgroundType === BackgroundTypes.KEY_ART;
  const hasGradients =
    backgroundType !== BackgroundTypes.SOLID_BACKGROUND_COLOR && (showsImage || !isLogoStyle);
  const themeColor =
    backgroundType === BackgroundTypes.GRADIENT_PRIMARY_COLOR ? colors.primary : colors.background;
  const imageProps = isLogoStyle
    ? { width, height, blur: 0 }
    : { ...BLURRED_SIZE, blur: backgroundBlurAmount || DEFAULT_BLUR };
  return (
    <View
      aria-hidden
      style={[
        styles.frame,
        isLogoStyle ? { top, start: 0 } : styles.bleed,
        { width, height },
        !showsImage && { backgroundColor: backgroundColor ?? themeColor },
      ]}
    >
      {showsImage && cloneElement(image, { ...imageProps, borderRadius: 0 })}
      {hasGradients && <HeroGradients />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { position: 'absolute', overflow: 'hidden', pointerEvents: 'none' },
  bleed: { top: 0, start: -Style.CONTENT_PADDING },
});
