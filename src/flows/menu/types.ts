export const MenuTargetPlatform = {
  MOBILE: 'MOBILE',
  MOBILE_WEB: 'MOBILE-WEB',
  TV: 'TV',
  WEB: 'WEB',
  ROKU: 'ROKU',
} as const;
export type MenuTargetPlatform = (typeof MenuTargetPlatform)[keyof typeof MenuTargetPlatform];

/** Where a menu is shown. */
export const MenuLayoutType = {
  TOP: 'TOP',
  BOTTOM: 'BOTTOM',
  LEFT: 'LEFT',
  SIDEBAR: 'SIDEBAR',
  TOP_LEFT: 'TOP_LEFT',
  TOP_RIGHT: 'TOP_RIGHT',
  TOP_RIGHT_UTILITIES: 'TOP_RIGHT_UTILITIES',
  HAMBURGER: 'HAMBURGER',
  FOLDER: 'FOLDER',
  EXPANDABLE: 'EXPANDABLE',
  STANDALONE_PAGE: 'STANDALONE_PAGE',
  ACCOUNT_SIDEBAR: 'ACCOUNT_SIDEBAR',
  WEB_FOOTER: 'WEB_FOOTER',
} as const;
export type MenuLayoutType = (typeof MenuLayoutType)[keyof typeof MenuLayoutType];

export const MenuItemType = {
  LIST_DATA: 'LIST_DATA',
  OUTBOUND_LINK: 'OUTBOUND_LINK',
  LINK_IN_CONTAINER: 'LINK_IN_CONTAINER',
  SECTION: 'SECTION',
  VIEW: 'VIEW',
  PLUGIN_LINK: 'PLUGIN_LINK',
  MENU_HEADER: 'MENU_HEADER',
  APP_STORE_LINK: 'APP_STORE_LINK',
  SOCIAL_LINK: 'SOCIAL_LINK',
} as const;
export type MenuItemType = (typeof MenuItemType)[keyof typeof MenuItemType];

export const MenuType = {
  PRIMARY: 'PRIMARY',
  SECONDARY: 'SECONDARY',
  ACCOUNT: 'ACCOUNT',
} as const;
export type MenuType = (typeof MenuType)[keyof typeof MenuType];

export const OutboundLinkBehavior = {
  EXTERNAL_BROWSER: 'EXTERNAL_BROWSER',
  IN_APP_SHARED: 'IN_APP_SHARED',
  IN_APP_INCOGNITO: 'IN_APP_INCOGNITO',
} as const;
export type OutboundLinkBehavior = (typeof OutboundLinkBehavior)[keyof typeof OutboundLinkBehavior];

// The remaining enums are menu values that the app passes through without reading.

export const MenuItemTextStyling = {
  BOLD: 'BOLD',
  ITALIC: 'ITALIC',
  UNDERLINE: 'UNDERLINE',
} as const;
export type MenuItemTextStyling = (typeof MenuItemTextStyling)[keyof typeof MenuItemTextStyling];

export const MenuItemAdaState = {
  BOLD: 'BOLD',
  ITALIC: 'ITALIC',
  UNDERLINED: 'UNDERLINE',
} as const;
export type MenuItemAdaState = (typeof MenuItemAdaState)[keyof typeof MenuItemAdaState];

export const IMenuItemStyleState = {
  DEFAULT: 'DEFAULT',
  ACTIVE: 'ACTIVE',
  HOVER: 'HOVER',
} as const;
export type IMenuItemStyleState = (typeof IMenuItemStyleState)[keyof typeof IMenuItemStyleState];

export const EnabledDisabled = { ENABLED: 'ENABLED', DISABLED: 'DISABLED' } as const;
export type EnabledDisabled = (typeof EnabledDisabled)[keyof typeof EnabledDisabled];

export const AppStorePlatform = {
  IOS_APP_STORE: 'IOS_APP_STORE',
  GOOGLE_PLAY: 'GOOGLE_PLAY',
  AMAZON_APPSTORE: 'AMAZON_APPSTORE',
} as const;
export type AppStorePlatform = (typeof AppStorePlatform)[keyof typeof AppStorePlatform];

export const FooterItemPosition = {
  TOP_START: 'TOP_START',
  TOP_CENTER: 'TOP_CENTER',
  TOP_END: 'TOP_END',
  MIDDLE_START: 'MIDDLE_START',
  MIDDLE_CENTER: 'MIDDLE_CENTER',
  MIDDLE_END: 'MIDDLE_END',
  BOTTOM_START: 'BOTTOM_START',
  BOTTOM_CENTER: 'BOTTOM_CENTER',
  BOTTOM_END: 'BOTTOM_END',
} as const;
export type FooterItemPosition = (typeof FooterItemPosition)[keyof typeof FooterItemPosition];

/** The item's target, depending on its type. Unknown fields are passed through. */
export interface MenuItemData {
  section?: string;
  view?: string;
  title?: string;
  outboundLink?: string;
  outboundLinkBehavior?: string;
  pluginId?: string;
  [field: string]: unknown;
}

export interface MenuItemStyle {
  iconUrl?: string;
  activeIconUrl?: string;
  featured?: boolean;
  /** Data URLs, because the native tab bar can't load remote URLs; empty if the download failed. */
  base64Icon?: string;
  base64ActiveIcon?: string;
  [field: string]: unknown;
}

export interface NavigationMenuItem {
  title: string;
  /** Usually a `MenuItemType`; unknown values are passed through. */
  type: string;
  data: MenuItemData;
  style?: MenuItemStyle;
  /** Whether the item opens by default. */
  default?: boolean;
  [field: string]: unknown;
}

export interface NavigationMenu {
  type: string;
  layout: string;
  items: NavigationMenuItem[];
  [field: string]: unknown;
}

export interface LegacyMenuItem {
  id?: string | number;
  title: string;
  type: string;
  featured?: boolean;
  externalDataTable?: { type?: string; title?: string; [field: string]: unknown };
}

export interface MenuState {
  menus: NavigationMenu[] | null;
  isFetching: boolean;
  /** A request that also downloads the bottom tab icons is in flight; the splash stays up. */
  isBottomMenuLoading: boolean;
  error: boolean;
  defaultMenu: NavigationMenuItem | null;
}

export interface MenuRequest {
  deviceType: MenuTargetPlatform;
  legacy?: boolean;
  downloadBottomTabIcons?: boolean;
  callback?: () => void;
}

export interface MenuSuccess {
  menus: NavigationMenu[];
  deviceType: MenuTargetPlatform;
}

/** The items of one menu layout, with their request status. */
export interface MenuListState {
  data: NavigationMenuItem[];
  error: boolean;
  isFetching: boolean;
}
