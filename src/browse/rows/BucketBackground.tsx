import { useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { ImageGradient } from '#/components/ImageGradient';
import { getImageSource } from '#/components/images/getImageSource';
import type { RowBackground } from '#/content/types';
import { Image } from '#/platform/image';
import type { ImageSize } from '#/platform/image/types';
import { useRealm } from '#/theme/RealmContext';
import { getBucketStyles } from './bucketStyles';

interface BucketBackgroundProps {
  background: {
    image?: RowBackground;
    /** The page's background colour. */
    colour?: string;
  };
}

/** Height changes up to this many points don't reload the image. */
const TOLERANCE = 5;
const FADE = 250;
/** Pixel ratio to request, for high-density screens. */
const DENSITY = 2;

/** A row's background image, which fades into the page. */
export function BucketBackground({ background: { image, colour } }: BucketBackgroundProps) {
  const [size, setSize] = useState<ImageSize>();
  const styles = getBucketStyles(useRealm()?.theme, colour);
  if (!image && !colour) return null;

  function measure({ nativeEvent }: LayoutChangeEvent) {
    const { width, height } = nativeEvent.layout;
    const isSame = size?.width === width && Math.abs(size.height - height) <= TOLERANCE;
    if (!isSame) setSize({ width, height });
  }

  return (
    <View onLayout={measure} pointerEvents="none" style={styles.backgroundImageContainer}>
      {size && (
        <>
          {!!image?.imageUrl && (
            <Image
              source={getImageSource({
                source: { uri: image.imageUrl },
                width: DENSITY * size.width,
                height: DENSITY * size.height,
              })}
              fadeDuration={FADE}
              style={size}
            />
          )}
          <ImageGradient
            color={colour}
            gradientBottom={image?.gradientBottom}
            gradientLeft={image?.gradientLeft}
            gradientRight={image?.gradientRight}
            gradientTop={image?.gradientTop}
            height={size.height}
          />
        </>
      )}
      <View style={styles.backgroundImageOpacity} />
    </View>
  );
}
