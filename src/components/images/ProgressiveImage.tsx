import type { ImageProps } from '#/platform/image/types';
import { IMAGE_FADE } from '#/uikit/images/imageFade';
import { AnimatedImage } from './AnimatedImage';

interface ProgressiveImageProps extends ImageProps {
  /** The pixel size to load, which may exceed the rendered size. */
  width?: number | string;
  height?: number | string;
}

/** An image that fades in over its placeholder. */
export function ProgressiveImage({
  fadeDuration = IMAGE_FADE,
  ...imageProps
}: ProgressiveImageProps) {
  return <AnimatedImage {...imageProps} fadeDuration={fadeDuration} />;
}
