/** The formats that the image resizers can deliver. */
export const ImageType = {
  JPEG: 'jpeg',
  PNG: 'png',
  WEBP: 'webp',
  GIF: 'gif',
  AVIF: 'avif',
  HEIF: 'heif',
} as const;
export type ImageType = (typeof ImageType)[keyof typeof ImageType];
