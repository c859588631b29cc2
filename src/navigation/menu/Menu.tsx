import type { ReactNode } from 'react';
import { unbuilt } from '#/app/unbuilt';

export interface MenuProps {
  componentId: string;
  /** False: the menu is a screen of its own, opened from the top bar. */
  isSideMenu?: boolean;
}

export function Menu(_props: MenuProps): ReactNode {
  return unbuilt('Menu');
}
