import { cloneElement } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { type BuiltElement, getStringAttribute } from '../../elements/builtElements';
import { ArtStyle } from '../../elements/vocabulary';
import { useTheme } from '../../theme/ThemeProvider';
import { BackgroundTypes, Viewport } from '../../theme/vocabulary';
import { HeroGradients } from './HeroGradients';
import { IMAGE_RATIO, isWideViewport } from './heroLayout';

interface BackgroundProps {
  image?: BuiltElement;
  artStyle?: ArtStyle;
  /** Overrides the theme's. */
  backgroundType?: BackgroundTypes;
  width: number;
  height: number;
  testID?: string;
}

const ALL_VIEWPORTS = Object.values(Viewport);
const BLUR = 30;

/** The image or colour behind a hero. It extends over the page's gutters. */
export function Background({
  image,
  artStyle,
  backgroundType,
  width,
  height,
  testID,
}: BackgroundProps) {
  const theme = useTheme();
  const { width: windowWidth } = useWindowDimensions();
  if (!image) return null;

  const type = backgroundType ?? theme.backgroundType;
  const isLogoStyle = artStyle === ArtStyle.LOGO_WITH_DESCRIPTION;
  const isThumbnail = artStyle === ArtStyle.THUMBNAIL;
  const isWide = isWideViewport(theme);
  const showsImage = isLogoStyle
    ? getStringAttribute(image, 'source') !== undefined
    : !type || type === BackgroundTypes.KEY_ART;
  const isFullScreen = isLogoStyle && !showsImage;
  const hasRatio = isLogoStyle || artStyle === ArtStyle.BACKGROUND_RATIO;
  const bleeds = !Platform.isTV && !isFullScreen && (isWide || !isLogoStyle);
  const frame = {
    width: hasRatio || artStyle === ArtStyle.BACKGROUND ? windowWidth : width,
    height: hasRatio && windowWidth ? windowWidth * (isFullScreen ? 1 : IMAGE_RATIO) : height,
    marginHorizontal: bleeds ? -theme.gutter : 0,
  };
  const { primary, background } = theme.colors;
  const themeColor = type === BackgroundTypes.GRADIENT_PRIMARY_COLOR ? primary : background;
  const backgroundColor =
    (isLogoStyle && getStringAttribute(image, 'backgroundColor')) || themeColor;

  return (
    <View style={[styles.frame, frame]} testID={testID && `${testID}-container`}>
      <View
        style={[
          styles.layer,
          isThumbnail && { opacity: isWide ? 0.3 : 0.8 },
          !showsImage && { backgroundColor },
        ]}
      >
        {showsImage &&
          cloneElement(image, {
            artStyle,
            blur: isThumbnail ? (theme.backgroundBlurAmount ?? BLUR) : 0,
            resizeMode: 'cover',
            width,
            height,
            testID: testID && `${testID}-image`,
          })}
      </View>
      {type !== BackgroundTypes.SOLID_BACKGROUND_COLOR && !isFullScreen && (
        <HeroGradients
          testID={testID && `${testID}-gradient`}
          viewports={isLogoStyle ? ALL_VIEWPORTS : undefined}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { position: 'absolute', top: 0, start: 0, overflow: 'hidden', pointerEvents: 'none' },
  layer: { height: '100%', overflow: 'hidden' },
});
