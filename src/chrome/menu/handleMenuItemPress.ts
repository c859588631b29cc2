import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { ConsentManager } from '#/analytics/ConsentManager';
import { DynamicModules } from '#/analytics/DynamicModules';
import { AccountEvents } from '#/analytics/events';
import { buildConfig } from '#/base/buildConfig';
import { isAndroid } from '#/base/deviceType';
import { LoggerService } from '#/base/logging/LoggerService';
import { type MenuItemData, MenuItemType, OutboundLinkBehavior } from '#/flows/menu/types';
import { parseUrlParams } from '#/lib/parseUrlParams';
import { toCamelCase } from '#/lib/toCamelCase';
import { openLink } from '#/navigation/links/openLink';
import { navigate, toggleSideMenu } from '#/navigation/navigate';
import { Screens } from '#/navigation/Screens';
import { links } from '#/platform/links';
import { navigateToInitialAuthScreen } from '#/session/navigation';
import { trackSidebarMenuClick } from './trackSidebarMenuClick';

/** Item types that the app adds to the realm's menu. */
export const BuiltInMenuItemType = {
  UNITY: 'UNITY',
  PRIVACY_SETTINGS: 'PRIVACY_SETTINGS',
} as const;

/** Views with special handling. */
export const MENU_VIEWS = {
  MEDALLIA_DIGITAL_FEEDBACK: 'medalliaDigitalFeedback',
  SIGNUP: 'signup',
  LOGIN: 'login',
} as const;

/** Views whose name differs from the screen they open. */
export const MENU_VIEW_TO_SCREEN: ReadonlyMap<string, string> = new Map([
  ['Fight Library', Screens.BROWSE],
  ['Arena Schedule', Screens.SCHEDULE],
  ['Favorites', Screens.FAVOURITES],
  ['Fighters', Screens.ATHLETES],
]);

/** A menu item's data plus its title and type. */
export interface PressedMenuItem extends MenuItemData {
  title?: string;
  type?: string;
}

type MenuAction = (item: PressedMenuItem, componentId: string) => void;

/** Fire-and-forget: logs a rejection. */
function start(work: Promise<unknown>): void {
  work.catch(error => LoggerService.logError({ message: 'handleMenuItemPress', payload: error }));
}

const screenByConstant: ReadonlyMap<string, string> = new Map(Object.entries(Screens));

function openStatisticsZone(): void {
  if (isAndroid) start(links.open(`norv-unity-${buildConfig.NORV_REALM}://launch`));
  else DynamicModules.unity()?.showUnity();
}

function handleOutboundLinks(componentId: string, link = '', behaviour?: string): void {
  AnalyticsManager.track(AccountEvents.OUTBOUND_LINK_CLICKED, { link });
  toggleSideMenu(false);
  const incognito = behaviour !== OutboundLinkBehavior.IN_APP_SHARED;
  const isExternal = behaviour === OutboundLinkBehavior.EXTERNAL_BROWSER;
  start(openLink(componentId, { link, incognito }, isExternal));
}

function openView({ view = '', title }: PressedMenuItem, componentId: string): void {
  if (view === MENU_VIEWS.SIGNUP || view === MENU_VIEWS.LOGIN) {
    const isRegister = view === MENU_VIEWS.SIGNUP;
    navigateToInitialAuthScreen({
      componentId,
      isRegister,
      skipAuthOptionsForRegister: isRegister,
    });
    return;
  }
  const [name = ''] = view.split('?', 1);
  navigate({
    componentId,
    screen: MENU_VIEW_TO_SCREEN.get(name) ?? toCamelCase(name),
    title,
    passProps: { defaultToCurrentUserProfile: true, ...parseUrlParams(view) },
  });
}

const ACTIONS: ReadonlyMap<string | undefined, MenuAction> = new Map<string, MenuAction>([
  [BuiltInMenuItemType.UNITY, openStatisticsZone],
  [BuiltInMenuItemType.PRIVACY_SETTINGS, () => ConsentManager.showPrivacySettings()],
  [
    MenuItemType.LINK_IN_CONTAINER,
    ({ outboundLink: link }, componentId) =>
      navigate({ componentId, screen: Screens.EMBEDDED_WEB_PAGE, passProps: { link } }),
  ],
  [
    MenuItemType.PLUGIN_LINK,
    ({ pluginId, title }, componentId) =>
      navigate({ componentId, screen: Screens.PLUGIN, title, passProps: { pluginId } }),
  ],
  [
    MenuItemType.OUTBOUND_LINK,
    ({ outboundLink, outboundLinkBehavior }, componentId) =>
      handleOutboundLinks(componentId, outboundLink, outboundLinkBehavior),
  ],
  [
    MenuItemType.SECTION,
    ({ section = '', title }, componentId) =>
      navigate({
        componentId,
        screen: screenByConstant.get(section.toUpperCase()) ?? Screens.CUSTOM_SECTION,
        title,
        passProps: { section },
      }),
  ],
  [MenuItemType.VIEW, openView],
]);

/** Runs a menu item's action; screens are opened from the given component. */
export function handleMenuItemPress(item: PressedMenuItem, componentId: string): void {
  ACTIONS.get(item.type)?.(item, componentId);
  trackSidebarMenuClick({
    itemName: item.view ?? item.section ?? item.outboundLink ?? item.pluginId ?? item.title,
    type: item.type,
  });
}
