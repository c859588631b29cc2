import type { ElementProps } from '../elements/types';
import { type ImageAttributes, MappedImage } from './MappedImage';

/**
 * Renders a background image element; it takes its height from the content and has no art style.
 */
export function MappedImageBackground(props: ElementProps<ImageAttributes>) {
  return <MappedImage {...props} artStyle={undefined} height={undefined} maxWidth={undefined} />;
}
