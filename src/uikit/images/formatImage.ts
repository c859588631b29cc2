import { settings } from '#/platform/settings';

export type Size = number | string;
/** Pairs of an image origin and the host that serves its images in other sizes and formats. */
export type Resizers = readonly (readonly [origin: string, resizer: string])[];

const { images } = settings;
const RESIZERS: Resizers = [
  [images.contentDevelopment, images.contentResizer],
  [images.content, images.contentResizer],
  [images.video, images.videoResizer],
];

/** Rewrites an image URL to its resizer host; undefined if it has none. */
export function toResizerUrl(url: string, resizers: Resizers): string | undefined {
  const match = resizers.find(([origin]) => origin !== '' && url.startsWith(origin));
  return match && match[1] + url.slice(match[0].length);
}

/** Rewrites an original image's URL to request a size and, optionally, a format. */
export function formatImageDimensions(
  url: string | undefined,
  width: Size,
  height: Size,
  type?: string,
): string {
  const format = type ? `-${type}` : '';
  return (url ?? '').replace('/original/', () => `/${width}x${height}${format}/`);
}

/** Like `formatImageDimensions`, but requests a format only from hosts that support it. */
export function formatImage(
  url: string | undefined,
  width: Size,
  height: Size,
  type?: string,
): string {
  const resized = type && url ? toResizerUrl(url, RESIZERS) : undefined;
  return resized === undefined
    ? formatImageDimensions(url, width, height)
    : formatImageDimensions(resized, width, height, type);
}
