import type { ImageSize } from './types';

export interface ImageSizes {
  /** What was measured before, so that a picture shown again doesn't jump. */
  known(uri: string): ImageSize | undefined;
  /** The natural size of a picture; rejects when there is none at the address. */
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
