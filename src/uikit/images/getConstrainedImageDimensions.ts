import type { ImageSize } from '#/platform/image/types';

/** The size of a picture that is as high as wanted, unless that makes it too wide. */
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
