import { createSanitizer } from '#/lib/untrusted';
import { loadTabIcon } from './loadTabIcon';
import {
  type LegacyMenuItem,
  MenuItemType,
  MenuLayoutType,
  MenuTargetPlatform,
  MenuType,
  type NavigationMenu,
  type NavigationMenuItem,
} from './types';

/** Image URIs for the tab bar (base64 on phones), keyed by source URL. */
export type IconMap = ReadonlyMap<string | undefined, string>;

const TAB_COUNT = 5;

const sanitizeMenus = createSanitizer({
  text: [
    'activeIconUrl',
    'base64ActiveIcon',
    'base64Icon',
    'iconUrl',
    'outboundLink',
    'section',
    'title',
    'view',
  ],
  record: ['data', 'style'],
  recordList: ['items', 'menus'],
});

/** Parses the menus of a response and fills in defaults; undefined if it has no menu list. */
export function parseMenus(response: unknown): NavigationMenu[] | undefined {
  const { menus } = Object(sanitizeMenus(response)) as { menus?: unknown };
  if (!Array.isArray(menus)) return undefined;
  return menus.map((menu: Partial<NavigationMenu>) => ({
    ...(menu as NavigationMenu),
    items: (menu.items ?? [])
      .filter(({ type }) => typeof type === 'string')
      .map(item => ({ ...item, title: item.title ?? '', data: item.data ?? {} })),
  }));
}

const isBottomMenu = (menu: NavigationMenu): boolean => menu.layout === MenuLayoutType.BOTTOM;

const getTabs = (menu: NavigationMenu | undefined): NavigationMenuItem[] =>
  menu?.items.slice(0, TAB_COUNT) ?? [];

/** A menu's cached icons. Failed downloads are omitted so that they are retried. */
export function extractBase64Icons(menu: NavigationMenu | undefined): IconMap {
  const icons = new Map<string, string>();
  for (const { style = {} } of menu?.items ?? []) {
    if (style.iconUrl && style.base64Icon) icons.set(style.iconUrl, style.base64Icon);
    if (style.activeIconUrl && style.base64ActiveIcon) {
      icons.set(style.activeIconUrl, style.base64ActiveIcon);
    }
  }
  return icons;
}

const withIcons = (item: NavigationMenuItem, icons: IconMap): NavigationMenuItem => ({
  ...item,
  style: {
    ...item.style,
    base64Icon: icons.get(item.style?.iconUrl),
    base64ActiveIcon: icons.get(item.style?.activeIconUrl),
  },
});

export function transformMenusWithBase64Icons(
  menus: NavigationMenu[],
  icons: IconMap,
): NavigationMenu[] {
  return menus.map(menu =>
    isBottomMenu(menu)
      ? { ...menu, items: getTabs(menu).map(item => withIcons(item, icons)) }
      : menu,
  );
}

/** The native tab bar can't load URLs, so phones inline tab icons in the menu as base64. */
export async function getMenusWithBottomTabIcons(
  previousBottomMenus: NavigationMenu[],
  menus: NavigationMenu[],
): Promise<NavigationMenu[]> {
  const icons = new Map(extractBase64Icons(previousBottomMenus[0]));
  const urls = new Set(
    getTabs(menus.find(isBottomMenu)).flatMap(({ style }) => [
      style?.iconUrl,
      style?.activeIconUrl,
    ]),
  );
  await Promise.all(
    [...urls].map(async url => {
      if (url && !icons.has(url)) icons.set(url, await loadTabIcon(url));
    }),
  );
  return transformMenusWithBase64Icons(menus, icons);
}

/** Copies cached icons to menus fetched without icons; otherwise the tabs would lose them. */
export function keepBottomTabIcons(
  previousBottomMenus: NavigationMenu[],
  menus: NavigationMenu[],
): NavigationMenu[] {
  const icons = extractBase64Icons(previousBottomMenus[0]);
  if (icons.size === 0) return menus;
  return menus.map(menu =>
    isBottomMenu(menu) ? { ...menu, items: menu.items.map(item => withIcons(item, icons)) } : menu,
  );
}

const HOME_ITEM: NavigationMenuItem = {
  title: 'Home',
  type: MenuItemType.SECTION,
  data: { section: 'home' },
};

const WEB_LAYOUTS: readonly string[] = [
  MenuLayoutType.TOP,
  MenuLayoutType.TOP_LEFT,
  MenuLayoutType.SIDEBAR,
  MenuLayoutType.HAMBURGER,
];

/** Layouts of each platform's primary menu. Phones have none: they use their tabs. */
const PRIMARY_LAYOUTS: Partial<Record<MenuTargetPlatform, readonly string[]>> = {
  [MenuTargetPlatform.WEB]: WEB_LAYOUTS,
  [MenuTargetPlatform.MOBILE_WEB]: WEB_LAYOUTS,
  [MenuTargetPlatform.TV]: [MenuLayoutType.SIDEBAR],
};

export function isPrimaryMenu(menu: NavigationMenu, deviceType: MenuTargetPlatform): boolean {
  const layouts = PRIMARY_LAYOUTS[deviceType] ?? [];
  return menu.type === MenuType.PRIMARY && layouts.includes(menu.layout);
}

/** The item that opens by default. */
export function getDefaultMenuItem(
  menus: NavigationMenu[],
  deviceType: MenuTargetPlatform,
): NavigationMenuItem {
  const items = menus.find(menu => isPrimaryMenu(menu, deviceType))?.items ?? [];
  return (
    items.find(item => item.default) ??
    items.find(item => item.data.section?.toLowerCase() === 'home') ??
    HOME_ITEM
  );
}

function normalizeLegacyItem(item: LegacyMenuItem): NavigationMenuItem {
  const target = item.externalDataTable;
  return {
    ...item,
    data: { ...target, view: target?.title },
    style: { featured: item.featured },
  };
}

export const MenuTransformer = {
  /** Converts the legacy API's flat list to the side menu. */
  normalizeLegacyData: (items: LegacyMenuItem[]): NavigationMenu[] => [
    {
      type: MenuType.PRIMARY,
      layout: MenuLayoutType.TOP_LEFT,
      items: items.map(normalizeLegacyItem),
    },
  ],
};
