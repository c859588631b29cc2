import { imageUrlToBase64 } from '#/base/imageUrlToBase64';

const RASTER_IMAGE = /\.(png|jpe?g|webp)(\?|$)/i;

/**
 * The browser loads and caches icons itself, so start-up needn't wait for them. Any other file is
 * still downloaded to find out its type: the tab bar ignores SVG.
 */
export async function loadTabIcon(url: string): Promise<string> {
  return RASTER_IMAGE.test(url) ? url : imageUrlToBase64(url);
}
