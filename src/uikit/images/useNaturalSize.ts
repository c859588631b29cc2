import { useEffect, useState } from 'react';
import { imageSizes } from '#/platform/image/imageSizes';
import type { ImageSize } from '#/platform/image/types';

const UNKNOWN: ImageSize = { width: 0, height: 0 };

/**
 * An image's size in pixels; zero until it is known. Keeps the previous URL's size until the new
 * one is measured, so that the layout doesn't collapse.
 */
export function useNaturalSize(uri: string): ImageSize {
  const [size, setSize] = useState(() => imageSizes.known(uri) ?? UNKNOWN);
  useEffect(() => {
    let isCurrent = true;
    const keep = (measured: ImageSize) => {
      if (isCurrent) setSize(measured);
    };
    imageSizes.measure(uri).then(keep, () => keep(UNKNOWN));
    return () => {
      isCurrent = false;
    };
  }, [uri]);
  return size;
}
