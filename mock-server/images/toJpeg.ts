import sharp from 'sharp';

const MAX_CACHED = 2000;

const cache = new Map<string, Promise<Buffer>>();

/** Rasterises an SVG, once for each key. */
export function toJpeg(key: string, getSvg: () => string): Promise<Buffer> {
  const jpeg = cache.get(key) ?? sharp(Buffer.from(getSvg())).jpeg({ quality: 90 }).toBuffer();
  cache.set(key, jpeg);
  const [oldest] = cache.keys();
  if (cache.size > MAX_CACHED && oldest !== undefined) cache.delete(oldest);
  return jpeg;
}
