import { Image, type KitImageProps } from './Image';

/** The same picture under the name by which it stands behind something. */
export function ImageBackground(imageProps: KitImageProps) {
  return <Image {...imageProps} />;
}
