import type { ImageProps } from '#/platform/image/types';
import { IMAGE_FADE } from '#/uikit/images/imageFade';
import { AnimatedImage } from './AnimatedImage';

interface ProgressiveImageProps extends ImageProps {
  /** The size in pixels that is loaded, which may be more than is drawn. */
  width?: number | string;
  height?: number | string;
}

/** A picture that comes softly out of its placeholder. */
export function ProgressiveImage({
  fadeDuration = IMAGE_FADE,
  ...imageProps
}: ProgressiveImageProps) {
  return <AnimatedImage {...imageProps} fadeDuration={fadeDuration} />;
}
