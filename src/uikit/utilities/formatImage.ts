import { settings } from '#/platform/settings';
import {
  formatImageDimensions,
  type Resizers,
  type Size,
  toResizerUrl,
} from '../images/formatImage';

const { images } = settings;
const RESIZERS: Resizers = [
  [images.contentDevelopment, images.contentDevelopmentResizer],
  [images.content, images.contentResizer],
  [images.video, images.videoResizer],
];

/**
 * For hosts of the kit with a separate development environment: its images have their own resizer,
 * and a URL without a size segment to replace is returned unchanged.
 */
export function formatImage(
  url: string | undefined,
  width: Size,
  height: Size,
  type?: string,
): string | undefined {
  if (url === undefined) return undefined;
  const resized = type && url.includes('/original/') ? toResizerUrl(url, RESIZERS) : undefined;
  return resized === undefined
    ? formatImageDimensions(url, width, height)
    : formatImageDimensions(resized, width, height, type);
}
