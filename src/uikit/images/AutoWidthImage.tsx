import { useContext, useEffect, useState } from 'react';
import { PixelRatio } from 'react-native';
import { Image } from '#/platform/image';
import { imageSizes } from '#/platform/image/imageSizes';
import type { ImageProps, ImageSize } from '#/platform/image/types';
import { formatImage } from './formatImage';
import { getConstrainedImageDimensions } from './getConstrainedImageDimensions';
import { ImageTypeContext } from './ImageTypeContext';
import { IMAGE_FADE } from './imageFade';

interface AutoWidthImageProps extends ImageProps {
  uri: string;
  /** In points; the width follows from the picture. */
  height: number;
  /** Keeps within `maxWidth`, and asks for the picture in the size in which it is drawn. */
  unifiedImageDimensions?: boolean;
  maxWidth?: number;
}

const UNKNOWN: ImageSize = { width: 0, height: 0 };

/** Of the address before until the new one is measured, so that nothing collapses in between. */
function useNaturalSize(uri: string): ImageSize {
  const [size, setSize] = useState(() => imageSizes.known(uri) ?? UNKNOWN);
  useEffect(() => {
    let isCurrent = true;
    const keep = (measured: ImageSize) => {
      if (isCurrent) setSize(measured);
    };
    imageSizes.measure(uri).then(keep, () => keep(UNKNOWN));
    return () => {
      isCurrent = false;
    };
  }, [uri]);
  return size;
}

/** A logo or a title as a picture: of one height, as wide as that makes it. */
export function AutoWidthImage({
  uri,
  height,
  unifiedImageDimensions = false,
  maxWidth,
  style,
  ...imageProps
}: AutoWidthImageProps) {
  const { imageType } = useContext(ImageTypeContext);
  const natural = useNaturalSize(uri);
  const getSize = (scale: number) =>
    getConstrainedImageDimensions(natural.width, natural.height, maxWidth, height, scale);

  const getSizedSource = () => {
    if (!natural.width) return undefined;
    const asked = getSize(PixelRatio.get());
    return { uri: formatImage(uri, asked.width, asked.height, imageType) };
  };
  const getWidth = () =>
    natural.width ? Math.ceil((height * natural.width) / (natural.height || 1)) : 1;

  return (
    <Image
      fadeDuration={IMAGE_FADE}
      source={unifiedImageDimensions ? getSizedSource() : { uri }}
      {...imageProps}
      style={[unifiedImageDimensions ? getSize(1) : { width: getWidth(), height }, style]}
    />
  );
}
