import type { StyleProp, ViewStyle } from 'react-native';
import { ProgressiveImage } from '#/components/images/ProgressiveImage';
import type { ImageProps } from '#/platform/image/types';

interface PlaceholderImageProps extends Omit<ImageProps, 'source' | 'style'> {
  source?: string;
  requestedImageWidth?: number;
  requestedImageHeight?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

const FADE_DURATION = 300;

/** A fighter's photo. The placeholder stays if there is no photo or it fails to load. */
export function PlaceholderImage({
  source,
  requestedImageWidth,
  requestedImageHeight,
  resizeMode = 'contain',
  containerStyle,
  ...imageProps
}: PlaceholderImageProps) {
  return (
    <ProgressiveImage
      {...imageProps}
      fadeDuration={FADE_DURATION}
      height={requestedImageHeight}
      resizeMode={resizeMode}
      source={source ? { uri: source } : undefined}
      style={containerStyle as ImageProps['style']}
      width={requestedImageWidth}
    />
  );
}
