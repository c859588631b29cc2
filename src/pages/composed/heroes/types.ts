import type { BuiltElement } from '../builtElements';
import type { ImageAttributes } from '../ComposedImage';

export type BuiltImage = BuiltElement<ImageAttributes & { backgroundColor: string }>;
