import { unbuilt } from '#/app/unbuilt';
import type { AccessOptions, PlayableItem } from './types';

/** Every attempt to play goes through here. */
export async function navigateToVideoIfHasAccess(
  _componentId: string,
  _item: PlayableItem,
  _options?: AccessOptions,
): Promise<void> {
  unbuilt('navigateToVideoIfHasAccess');
}
