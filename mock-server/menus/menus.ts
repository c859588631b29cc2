import type { NavigationMenu, NavigationMenuItem } from '#/flows/menu/types';
import type { Caller } from '../http/ServiceEnv';
import type { IconName } from '../images/icons';
import { type PhraseKey, translate } from '../labels/translate';
import type { Preset } from '../presets/types';
import { getSiteUrl, type SitePage } from '../site/siteRoutes';

type Target = Pick<NavigationMenuItem, 'type' | 'data'>;

export const section = (name: string): Target => ({ type: 'SECTION', data: { section: name } });
export const view = (name: string): Target => ({ type: 'VIEW', data: { view: name } });
const page =
  (name: SitePage) =>
  (caller: Caller): Target => ({
    type: 'OUTBOUND_LINK',
    data: {
      outboundLink: getSiteUrl(caller, name),
      outboundLinkBehavior: 'IN_APP_SHARED',
    },
  });

const header: Target = { type: 'MENU_HEADER', data: {} };

export type MenuName = 'tabs' | 'side' | 'account';

export interface MenuEntry {
  title: PhraseKey;
  target: Target | ((caller: Caller) => Target);
  icon?: IconName;
  isFeatured?: boolean;
}

const tabs: MenuEntry[] = [
  { title: 'menuHome', target: section('home'), icon: 'home' },
  { title: 'menuLive', target: view('live'), icon: 'live' },
  { title: 'menuSchedule', target: section('schedule'), icon: 'schedule' },
  { title: 'menuLibrary', target: section('browse'), icon: 'watch' },
  { title: 'menuNews', target: section('news'), icon: 'news' },
];

const sideMenu: MenuEntry[] = [
  { title: 'menuLibrary', target: section('browse'), isFeatured: true },
  { title: 'menuGuide', target: view('epg'), isFeatured: true },
  { title: 'menuAthletes', target: view('athletes'), isFeatured: true },
  { title: 'menuSearch', target: view('search'), isFeatured: true },
  { title: 'pluginFanZone', target: { type: 'PLUGIN_LINK', data: { pluginId: 'fan-zone' } } },
  { title: 'menuEvents', target: view('events') },
  { title: 'menuResults', target: view('live_stat_events') },
  { title: 'menuFavourites', target: view('favourites') },
  { title: 'menuWatchlists', target: view('watchlists') },
  { title: 'menuHistory', target: view('history') },
  { title: 'menuDownloads', target: view('downloads') },
  { title: 'menuPreferences', target: view('preferences') },
  { title: 'menuAccount', target: view('account') },
  { title: 'menuHelp', target: page('help') },
];

const accountMenu: MenuEntry[] = [
  { title: 'menuAccountInformation', target: view('accountInformation') },
  { title: 'menuPreferences', target: view('preferences') },
  { title: 'menuTvProvider', target: view('adobeProviderSelect') },
  { title: 'menuAccess', target: header },
  { title: 'menuSignInOnTv', target: view('pinLogin') },
  { title: 'menuPinProtection', target: view('userProfilePinProtection') },
  { title: 'menuParentalControls', target: view('parentalControlPinProtection') },
  { title: 'menuLegal', target: header },
  { title: 'menuTerms', target: page('terms') },
  { title: 'menuPrivacy', target: page('privacy') },
];

/** The app's menus in the caller's language. */
export function getMenus(caller: Caller, presets: Preset[]): NavigationMenu[] {
  const { language, origin } = caller;
  const write = (name: MenuName, entries: MenuEntry[]): NavigationMenuItem[] =>
    presets
      .reduce((menu, preset) => preset.menus?.[name]?.(menu) ?? menu, entries)
      .map(({ icon, isFeatured = false, target, title }, index) => ({
        ...(typeof target === 'function' ? target(caller) : target),
        title: translate(language, title),
        default: name === 'tabs' && index === 0,
        style: {
          featured: isFeatured,
          ...(icon && {
            iconUrl: `${origin}/icons/${icon}.png`,
            activeIconUrl: `${origin}/icons/${icon}-active.png`,
          }),
        },
      }));
  return [
    { type: 'PRIMARY', layout: 'BOTTOM', items: write('tabs', tabs) },
    { type: 'PRIMARY', layout: 'TOP_LEFT', items: write('side', sideMenu) },
    { type: 'ACCOUNT', layout: 'SIDEBAR', items: write('account', accountMenu) },
  ];
}
