import { lateImports } from '#/base/lateImports';
import type { SideOverlay } from '../config/types';
import { SidebarType } from './SidebarType';

/**
 * Whether the feature behind a sidebar is in the build, so that an empty sidebar is never opened.
 */
export function hasSidebarContent({ component }: SideOverlay): boolean {
  switch (component.initialProps.sidebarType) {
    case SidebarType.EXTERNAL_EPG:
    case SidebarType.VERTICAL_EPG:
      return lateImports.guide !== undefined;
    default:
      return true;
  }
}
