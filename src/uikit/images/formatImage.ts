import { settings } from '#/platform/settings';

export type Size = number | string;
/** Where pictures lie, and who delivers the same pictures in other sizes and formats. */
export type Resizers = readonly (readonly [origin: string, resizer: string])[];

const { images } = settings;
const RESIZERS: Resizers = [
  [images.contentDevelopment, images.contentResizer],
  [images.content, images.contentResizer],
  [images.video, images.videoResizer],
];

/** The same picture at the host that resizes it; undefined when none does. */
export function moveToResizer(url: string, resizers: Resizers): string | undefined {
  const match = resizers.find(([origin]) => origin !== '' && url.startsWith(origin));
  return match && match[1] + url.slice(match[0].length);
}

/** Asks for a size, and a format where one is given, in place of the full picture. */
export function formatImageDimensions(
  url: string | undefined,
  width: Size,
  height: Size,
  type?: string,
): string {
  const format = type ? `-${type}` : '';
  return (url ?? '').replace('/original/', () => `/${width}x${height}${format}/`);
}

/** As above; a format is asked of the hosts that can give it, and of no other. */
export function formatImage(
  url: string | undefined,
  width: Size,
  height: Size,
  type?: string,
): string {
  const resized = type && url ? moveToResizer(url, RESIZERS) : undefined;
  return resized === undefined
    ? formatImageDimensions(url, width, height)
    : formatImageDimensions(resized, width, height, type);
}
