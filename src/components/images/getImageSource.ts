import type { ImageSource, UriSource } from '#/platform/image/types';
import { ThemeSetupManager } from '#/realm/theme/ThemeSetupManager';
import { formatImage } from '#/uikit/images/formatImage';
import { ImageType } from '#/uikit/images/ImageType';

type Dimension = number | string;

const WEB_URL = /^https?:\/\//;

const TYPES = new Map<string, ImageType>([
  ['jpg', ImageType.JPEG],
  ['jpeg', ImageType.JPEG],
  ['png', ImageType.PNG],
  ['webp', ImageType.WEBP],
  ['gif', ImageType.GIF],
  ['avif', ImageType.AVIF],
  ['heif', ImageType.HEIF],
]);

export function isImageRequireSource(source: unknown): source is number {
  return typeof source === 'number';
}

export function isImageUriSource(source: unknown): source is UriSource {
  return typeof source === 'object' && source !== null && !Array.isArray(source) && 'uri' in source;
}

/** Rounds down to whole points; "AUTO" derives that side from the image's aspect ratio. */
function toDimension(size: Dimension): Dimension {
  return size === 'AUTO' || size === '' ? size : Math.floor(Number(size));
}

function getImageType(url: string): ImageType | undefined {
  const [path = ''] = url.split('?');
  return TYPES.get(path.slice(path.lastIndexOf('.') + 1));
}

/** The URL of an image at its rendered size. */
export function generateImageUrlWithDimension(
  url: string | undefined,
  width: Dimension = 'AUTO',
  height: Dimension = 'AUTO',
): string | undefined {
  if (!url) return undefined;
  return formatImage(url, toDimension(width), toDimension(height), getImageType(url));
}

/**
 * Whether the theme setup downloaded this file. The directory path is empty on platforms without
 * one.
 */
function isThemeFile(path: string): boolean {
  const folder = ThemeSetupManager.appSupportDir;
  return folder !== '' && path.includes(folder);
}

function toFileUrl(path: string): string {
  return path.startsWith('file://') ? path : `file://${path}`;
}

interface ImageRequest {
  source?: ImageSource | null;
  /** The rendered size. */
  width?: Dimension;
  height?: Dimension;
}

/**
 * Normalises a source for the image components, and requests remote images at their rendered size.
 */
export function getImageSource({ source, width, height }: ImageRequest): ImageSource | undefined {
  if (typeof source === 'string') {
    return isThemeFile(source) ? { uri: toFileUrl(source) } : source;
  }
  if (Array.isArray(source)) {
    return source.flatMap(one => getImageSource({ source: one }) ?? []);
  }
  if (isImageUriSource(source) && source.uri && WEB_URL.test(source.uri)) {
    return { ...source, uri: generateImageUrlWithDimension(source.uri, width, height) };
  }
  return source ?? undefined;
}
