import { createImageSizes } from './createImageSizes';

export const imageSizes = createImageSizes(
  uri =>
    new Promise((resolve, reject) => {
      const image = document.createElement('img');
      image.onload = () => resolve({ width: image.naturalWidth, height: image.naturalHeight });
      image.onerror = () => reject(new Error('The image failed to load'));
      image.src = uri;
    }),
);
