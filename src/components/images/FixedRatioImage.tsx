import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image } from '#/platform/image';
import { imageSizes } from '#/platform/image/imageSizes';
import type { ImageProps, ImageSize, UriSource } from '#/platform/image/types';

interface FixedRatioImageProps extends Omit<ImageProps, 'source' | 'style'> {
  source?: UriSource;
  maxHeight?: number;
  /** With both maxima, the width sets the size and the height is capped. */
  maxWidth?: number;
  style?: StyleProp<ViewStyle>;
}

function useAspectRatio(uri: string | undefined): number {
  const [size, setSize] = useState<ImageSize | undefined>(() =>
    uri ? imageSizes.known(uri) : undefined,
  );
  useEffect(() => {
    if (!uri) return undefined;
    let isCurrent = true;
    imageSizes.measure(uri).then(
      measured => isCurrent && setSize(measured),
      () => isCurrent && setSize(undefined),
    );
    return () => {
      isCurrent = false;
    };
  }, [uri]);
  return uri && size?.height ? size.width / size.height : 0;
}

/** An image at its own aspect ratio. It takes no space until its size is known. */
export function FixedRatioImage({
  source,
  maxHeight,
  maxWidth,
  style,
  accessible = true,
  ...imageProps
}: FixedRatioImageProps) {
  const ratio = useAspectRatio(source?.uri);
  if (!ratio) return null;
  const width = maxWidth || (maxHeight ?? 0) * ratio;
  const size = width
    ? { width, height: Math.min(width / ratio, maxHeight || Number.POSITIVE_INFINITY) }
    : ({ width: '100%', aspectRatio: ratio } as const);
  return (
    <View style={[styles.frame, style]}>
      <Image
        {...imageProps}
        accessible={accessible}
        resizeMode="contain"
        source={source}
        style={[size, styles.image]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center' },
  image: { maxWidth: '100%' },
});
