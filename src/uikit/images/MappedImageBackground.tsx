import type { ElementInputs } from '../elements/types';
import { type ImageAttributes, MappedImage } from './MappedImage';

/** Draws the picture behind other elements, which has its height from them and no art style. */
export function MappedImageBackground(inputs: ElementInputs<ImageAttributes>) {
  return <MappedImage {...inputs} artStyle={undefined} height={undefined} maxWidth={undefined} />;
}
