import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { MenuEvents } from '#/analytics/events';
import { MenuLayoutType } from '#/flows/menu/types';

export interface MenuClick {
  itemName?: string;
  type?: string;
}

export function trackSidebarMenuClick({ itemName, type }: MenuClick): void {
  AnalyticsManager.track(MenuEvents.MENU_CLICK, {
    id: itemName,
    itemName,
    menuType: MenuLayoutType.SIDEBAR,
    type,
  });
}
