import type { ElementInputs } from '../elements/types';
import { type ImageAttributes, MappedImage } from './MappedImage';

/**
 * Renders a background image element; it takes its height from the content and has no art style.
 */
export function MappedImageBackground(inputs: ElementInputs<ImageAttributes>) {
  return <MappedImage {...inputs} artStyle={undefined} height={undefined} maxWidth={undefined} />;
}
