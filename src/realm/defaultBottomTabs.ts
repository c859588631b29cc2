import type { NavigationMenuItem } from '#/flows/menu/types';
import { settings } from '#/platform/settings';
import { tabIcons } from './tabIcons';

type Tab = Pick<NavigationMenuItem, 'data' | 'title' | 'type'>;

function createTab(icon: keyof typeof tabIcons, tab: Tab, isDefault = false): NavigationMenuItem {
  const url = `${settings.assetsRoot}/realms/qor.vantor/menus/${icon}`;
  return {
    ...tab,
    style: {
      featured: false,
      iconUrl: `${url}.png`,
      activeIconUrl: `${url}-active.png`,
      base64Icon: tabIcons[icon].outline,
      base64ActiveIcon: tabIcons[icon].filled,
    },
    default: isDefault,
  };
}

/** Fallback tabs for when no menu has been loaded yet. */
export const defaultBottomTabs: NavigationMenuItem[] = [
  createTab(
    'schedule',
    { title: 'Upcoming', type: 'SECTION', data: { section: 'SCHEDULE' } },
    true,
  ),
  createTab('liveStatistics', {
    title: 'Results',
    type: 'VIEW',
    data: { view: 'live_stat_events' },
  }),
  createTab('watch', { title: 'Arena', type: 'SECTION', data: { section: 'Home' } }),
  createTab('news', { title: 'News', type: 'VIEW', data: { view: 'news' } }),
  createTab('glove', { title: 'Athletes', type: 'VIEW', data: { view: 'athletes' } }),
];
