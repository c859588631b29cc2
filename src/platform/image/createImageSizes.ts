import type { ImageSize } from './types';

export interface ImageSizes {
  /** The cached size, which avoids a layout shift when an image is shown again. */
  known(uri: string): ImageSize | undefined;
  /** An image's natural size; rejects if it can't be loaded. */
  measure(uri: string): Promise<ImageSize>;
}

const MOST = 500;

export function createImageSizes(load: (uri: string) => Promise<ImageSize>): ImageSizes {
  const sizes = new Map<string, ImageSize>();
  return {
    known: uri => sizes.get(uri),
    async measure(uri) {
      const size = sizes.get(uri) ?? (await load(uri));
      sizes.set(uri, size);
      const [oldest] = sizes.keys();
      if (sizes.size > MOST && oldest !== undefined) sizes.delete(oldest);
      return size;
    },
  };
}
