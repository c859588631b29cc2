import { Image } from 'expo-image';
import { createImageSizes } from './createImageSizes';

/** Measuring an image also caches it for the views that render it. */
export const imageSizes = createImageSizes(async uri => {
  const image = await Image.loadAsync({ uri });
  const { width, height } = image;
  image.release();
  return { width, height };
});
