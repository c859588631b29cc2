import { settings } from '#/platform/settings';

type Size = number | string;

/** Where pictures lie, and who delivers the same picture in another size and format. */
const { images } = settings;
const RESIZERS: readonly [origin: string, resizer: string][] = [
  [images.contentDevelopment, images.contentResizer],
  [images.content, images.contentResizer],
  [images.video, images.videoResizer],
];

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
  const address = url ?? '';
  const [origin, resizer] = (type && RESIZERS.find(([start]) => address.startsWith(start))) || [];
  if (origin === undefined) return formatImageDimensions(address, width, height);
  return formatImageDimensions(resizer + address.slice(origin.length), width, height, type);
}
