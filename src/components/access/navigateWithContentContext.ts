import { unbuilt } from '#/app/unbuilt';
import type { AccessOptions, PlayableItem } from './types';

/** Opens the collection that a video card belongs to, or plays the video. */
export function navigateWithContentContext(
  _componentId: string,
  _item: PlayableItem,
  _options?: AccessOptions,
): void {
  unbuilt('navigateWithContentContext');
}
