import { useEffect, useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ImageGradient } from '#/components/ImageGradient';
import { ProgressiveImage } from '#/components/images/ProgressiveImage';
import type { SectionBackground as SectionBackgroundRecord } from '#/content/types';
import { ImageFillType } from '#/content/vocabulary';
import { imageSizes } from '#/platform/image/imageSizes';
import type { ImageSize } from '#/platform/image/types';

interface SectionBackgroundProps {
  background?: SectionBackgroundRecord;
}

/**
 * Images that are portrait or narrower than the screen aren't tiled: they don't work as a pattern.
 */
function useIsRepeated(uri: string | undefined, fillType: string | undefined): boolean {
  const { width: windowWidth, scale } = useWindowDimensions();
  const [isRepeated, setRepeated] = useState(fillType === ImageFillType.REPEATED);
  useEffect(() => {
    if (!uri) return undefined;
    let isCurrent = true;
    const handleSize = ({ width, height }: ImageSize) => {
      if (isCurrent && (height > width || width < windowWidth * scale)) setRepeated(false);
    };
    // If the image can't be measured, keep the configured fill type.
    imageSizes.measure(uri).then(handleSize, () => undefined);
    return () => {
      isCurrent = false;
    };
  }, [uri, windowWidth, scale]);
  return isRepeated;
}

/** A page's background colour and image. */
export function SectionBackground({ background = {} }: SectionBackgroundProps) {
  const { colour, image } = background;
  const uri = image?.imageUrl || undefined;
  const isRepeated = useIsRepeated(uri, image?.fillType);
  const { width, height, scale } = useWindowDimensions();
  if (!image && !colour) return null;

  // An opacity of 0, like a missing one, means fully opaque.
  const opacity = (Number(image?.opacity) || 100) / 100;
  const renderImage = () =>
    isRepeated ? (
      <Image resizeMode="repeat" source={{ uri }} style={[StyleSheet.absoluteFill, { opacity }]} />
    ) : (
      <ProgressiveImage
        height={height * scale}
        source={{ uri }}
        style={[StyleSheet.absoluteFill, { opacity }]}
        width={width * scale}
      />
    );
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      pointerEvents="none"
      style={[styles.behind, { minHeight: height, backgroundColor: colour }]}
    >
      {uri && renderImage()}
      <ImageGradient
        color={colour}
        gradientBottom={image?.gradientBottom}
        gradientHeight={height / 2}
        gradientLeft={image?.gradientLeft}
        gradientRight={image?.gradientRight}
        gradientTop={image?.gradientTop}
        gradientWidth={width / 3}
        height={height}
      />
    </View>
  );
}

const styles = StyleSheet.create({ behind: { ...StyleSheet.absoluteFill, zIndex: -1 } });
