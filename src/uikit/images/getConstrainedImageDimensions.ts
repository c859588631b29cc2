import type { ImageSize } from '#/platform/image/types';

/** Scales an image to the target height, or to `maxWidth` if it would be wider. */
export function getConstrainedImageDimensions(
  naturalWidth: number,
  naturalHeight: number,
  maxWidth: number | undefined,
  targetHeight: number,
  scale = 1,
): ImageSize {
  const ratio = naturalWidth / (naturalHeight || 1);
  const isTooWide = maxWidth !== undefined && targetHeight * ratio > maxWidth;
  const width = isTooWide ? maxWidth : targetHeight * ratio;
  const height = isTooWide ? maxWidth / (ratio || 1) : targetHeight;
  return { width: Math.round(width * scale), height: Math.round(height * scale) };
}
