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

/** Pictures that are upright or narrower than the screen don't look like a pattern. */
function useIsRepeated(uri: string | undefined, fillType: string | undefined): boolean {
  const { width: windowWidth, scale } = useWindowDimensions();
  const [isRepeated, setRepeated] = useState(fillType === ImageFillType.REPEATED);
  useEffect(() => {
    if (!uri) return undefined;
    let isCurrent = true;
    const judge = ({ width, height }: ImageSize) => {
      if (isCurrent && (height > width || width < windowWidth * scale)) setRepeated(false);
    };
    // A picture that can't be measured stays as it was meant.
    imageSizes.measure(uri).then(judge, () => undefined);
    return () => {
      isCurrent = false;
    };
  }, [uri, windowWidth, scale]);
  return isRepeated;
}

/** The colour and the picture that lie behind a whole page. */
export function SectionBackground({ background = {} }: SectionBackgroundProps) {
  const { colour, image } = background;
  const uri = image?.imageUrl || undefined;
  const isRepeated = useIsRepeated(uri, image?.fillType);
  const { width, height, scale } = useWindowDimensions();
  if (!image && !colour) return null;

  // None, like nothing at all, means that the picture is seen in full.
  const opacity = (Number(image?.opacity) || 100) / 100;
  const draw = () =>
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
      {uri && draw()}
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
