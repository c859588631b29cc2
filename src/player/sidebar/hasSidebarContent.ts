import { upstairs } from '#/base/upstairs';
import type { SideOverlay } from '../config/types';
import { SidebarType } from './SidebarType';

/** Whether the area that fills a panel is part of the build: nobody opens an empty one. */
export function hasSidebarContent({ component }: SideOverlay): boolean {
  switch (component.initialProps.sidebarType) {
    case SidebarType.EXTERNAL_EPG:
    case SidebarType.VERTICAL_EPG:
      return upstairs.guide !== undefined;
    case SidebarType.FIGHT_CARD:
      return upstairs.FightCard !== undefined;
    default:
      return true;
  }
}
