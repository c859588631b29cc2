import type { ImageProps } from '#/platform/image/types';
import { AnimatedImage } from './AnimatedImage';

interface ProgressiveImageProps extends ImageProps {
  /** The size in pixels that is loaded, which may be more than is drawn. */
  width?: number | string;
  height?: number | string;
}

const FADE = 250;

/** A picture that comes softly out of its placeholder. */
export function ProgressiveImage({ fadeDuration = FADE, ...imageProps }: ProgressiveImageProps) {
  return <AnimatedImage {...imageProps} fadeDuration={fadeDuration} />;
}
