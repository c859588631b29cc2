import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { MenuEvents } from '#/analytics/events';

export function trackNavigationBarButtonClick(id: string): void {
  AnalyticsManager.track(MenuEvents.MENU_CLICK, {
    id,
    itemName: id,
    menuType: 'TOP',
    type: 'MENU_HEADER',
  });
}
