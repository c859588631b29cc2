import type { NavigationMenu, NavigationMenuItem } from '#/flows/menu/types';
import type { Caller } from '../http/ServiceEnv';
import type { IconName } from '../images/icons';
import { say, type WordKey } from '../labels/say';

type Target = Pick<NavigationMenuItem, 'type' | 'data'>;

const section = (name: string): Target => ({ type: 'SECTION', data: { section: name } });
const view = (name: string): Target => ({ type: 'VIEW', data: { view: name } });
const page = (name: string): Target => ({
  type: 'OUTBOUND_LINK',
  data: {
    outboundLink: `https://www.vantor.example/${name}`,
    outboundLinkBehavior: 'IN_APP_SHARED',
  },
});

interface Entry {
  title: WordKey;
  target: Target;
  icon?: IconName;
  isFeatured?: boolean;
}

const tabs: Entry[] = [
  { title: 'menuHome', target: section('home'), icon: 'home' },
  { title: 'menuLive', target: view('live'), icon: 'live' },
  { title: 'menuSchedule', target: section('schedule'), icon: 'schedule' },
  { title: 'menuLibrary', target: section('browse'), icon: 'watch' },
  { title: 'menuNews', target: section('news'), icon: 'news' },
];

const sideMenu: Entry[] = [
  { title: 'menuLibrary', target: section('browse'), isFeatured: true },
  { title: 'menuGuide', target: view('epg'), isFeatured: true },
  { title: 'menuAthletes', target: view('athletes'), isFeatured: true },
  { title: 'menuSearch', target: view('search'), isFeatured: true },
  { title: 'menuFavourites', target: view('favourites') },
  { title: 'menuWatchlists', target: view('watchlists') },
  { title: 'menuHistory', target: view('history') },
  { title: 'menuDownloads', target: view('downloads') },
  { title: 'menuPreferences', target: view('preferences') },
  { title: 'menuAccount', target: view('account') },
  { title: 'menuHelp', target: page('help') },
];

const accountMenu: Entry[] = [
  { title: 'menuAccountInformation', target: view('accountInformation') },
  { title: 'menuPreferences', target: view('preferences') },
  { title: 'menuParentalControls', target: view('parentalControls') },
  { title: 'menuTerms', target: page('terms') },
  { title: 'menuPrivacy', target: page('privacy') },
];

/** The app's menus in the caller's language. */
export function getMenus({ language, origin }: Caller): NavigationMenu[] {
  const write = (entries: Entry[]): NavigationMenuItem[] =>
    entries.map(({ icon, isFeatured = false, target, title }, index) => ({
      ...target,
      title: say(language, title),
      default: entries === tabs && index === 0,
      style: {
        featured: isFeatured,
        ...(icon && {
          iconUrl: `${origin}/icons/${icon}.png`,
          activeIconUrl: `${origin}/icons/${icon}-active.png`,
        }),
      },
    }));
  return [
    { type: 'PRIMARY', layout: 'BOTTOM', items: write(tabs) },
    { type: 'PRIMARY', layout: 'TOP_LEFT', items: write(sideMenu) },
    { type: 'ACCOUNT', layout: 'SIDEBAR', items: write(accountMenu) },
  ];
}
