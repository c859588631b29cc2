import { Image } from 'expo-image';
import { createImageSizes } from './createImageSizes';

/** The views that draw a picture find it kept once it was measured. */
export const imageSizes = createImageSizes(async uri => {
  const image = await Image.loadAsync({ uri });
  const { width, height } = image;
  image.release();
  return { width, height };
});
