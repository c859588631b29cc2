import { Image, type KitImageProps } from './Image';

/** An alias of `Image` for backgrounds. */
export function ImageBackground(imageProps: KitImageProps) {
  return <Image {...imageProps} />;
}
