import sharp from 'sharp';

const QUALITY = { quality: 90 };
const MAX_CACHED = 2000;

const cache = new Map<string, Promise<Buffer>>();

/** Turns an SVG into a JPEG or a PNG, once for each path; its extension chooses the format. */
export function rasterize(path: string, getSvg: () => string): Promise<Buffer> {
  const format = path.endsWith('.png') ? 'png' : 'jpeg';
  const image =
    cache.get(path) ?? sharp(Buffer.from(getSvg())).toFormat(format, QUALITY).toBuffer();
  cache.set(path, image);
  const [oldest] = cache.keys();
  if (cache.size > MAX_CACHED && oldest !== undefined) cache.delete(oldest);
  return image;
}
