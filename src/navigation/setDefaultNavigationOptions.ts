import { unbuilt } from '#/app/unbuilt';
import type { RealmTheme } from '#/realm/types';

export function setDefaultNavigationOptions(_theme?: RealmTheme): void {
  unbuilt('setDefaultNavigationOptions');
}
