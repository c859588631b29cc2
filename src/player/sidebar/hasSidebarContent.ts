import { lateImports } from '#/base/lateImports';
import type { SideOverlay } from '../config/types';
import { SidebarType } from './SidebarType';

/** Whether the area that fills a panel is part of the build: nobody opens an empty one. */
export function hasSidebarContent({ component }: SideOverlay): boolean {
  switch (component.initialProps.sidebarType) {
    case SidebarType.EXTERNAL_EPG:
    case SidebarType.VERTICAL_EPG:
      return lateImports.guide !== undefined;
    case SidebarType.FIGHT_CARD:
      return lateImports.FightCard !== undefined;
    default:
      return true;
  }
}
