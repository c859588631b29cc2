import { useContext } from 'react';
import { PixelRatio } from 'react-native';
import { Image } from '#/platform/image';
import type { ImageProps } from '#/platform/image/types';
import { formatImage } from './formatImage';
import { getConstrainedImageDimensions } from './getConstrainedImageDimensions';
import { ImageTypeContext } from './ImageTypeContext';
import { IMAGE_FADE } from './imageFade';
import { useNaturalSize } from './useNaturalSize';

interface AutoWidthImageProps extends ImageProps {
  uri: string;
  /** In points; the width follows the image's aspect ratio. */
  height: number;
  /** Stays within `maxWidth` and requests the image at its rendered size. */
  unifiedImageDimensions?: boolean;
  maxWidth?: number;
}

/** A logo or title image with a fixed height and proportional width. */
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
    const pixels = getSize(PixelRatio.get());
    return { uri: formatImage(uri, pixels.width, pixels.height, imageType) };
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
