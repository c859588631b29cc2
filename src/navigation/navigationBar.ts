import { TestIDs } from '#/base/TestIDs';
import type { NavigationMenuItem } from '#/flows/menu/types';
import { getLabel, hasLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { toCamelCase } from '#/lib/toCamelCase';
import { showWatchlistSheet } from '#/lists/sheets/showWatchlistSheet';
import type { ScreenProps, TopBarButton, TopBarOptions } from '#/platform/navigation/types';
import { textDirection } from '#/platform/textDirection';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { isGuest } from '#/session/isGuest';
import { Images } from '#/theme/images/Images';
import { Style } from '#/theme/Style';
import { ComponentIds } from './ComponentIds';
import { getSideMenuPosition } from './getSideMenuPosition';
import { isCastDeviceButtonEnabled } from './isCastDeviceButtonEnabled';
import { navigate, toggleSideMenu } from './navigate';
import { Screens } from './Screens';
import { trackNavigationBarButtonClick } from './trackNavigationBarButtonClick';

/** The position of a realm menu button in the top bar. */
export interface TopBarPosition {
  /** Closest to the screen edge on its side. */
  isFirst?: boolean;
  isLeftSide?: boolean;
}

export const SIDE_MENU_BUTTON = 'sideMenuButton';
const SEARCH_BUTTON = 'searchButton';
const PROFILE_BUTTON = 'profileButton';
const RIGHT_BUTTON_COUNT = 3;

export const TOP_BAR_LOGO = {
  component: { name: Screens.NAVBAR_CENTER_LOGO, alignment: 'center' },
} as const satisfies TopBarOptions['title'];

const componentButton = (
  id: string,
  name: string,
  testID: string | undefined,
  passProps: ScreenProps,
): TopBarButton => ({ id, testID, component: { name, accessible: true, passProps } });

const menuItemButton = (
  parentComponentId: string,
  button: NavigationMenuItem,
  place: TopBarPosition,
  onPress?: () => void,
): TopBarButton =>
  componentButton(
    toCamelCase(button.title),
    Screens.NAVBAR_CUSTOM_BUTTON,
    `BUTTON_${button.data.view}`,
    { button, ...place, onPress, parentComponentId },
  );

const hasIcon = (item: NavigationMenuItem): boolean => Boolean(item.style?.iconUrl);

/** Presses on the image variant are handled by the screen wrapper. */
function sideMenuButton(componentId?: string, item?: NavigationMenuItem): TopBarButton {
  if (componentId && item && hasIcon(item)) {
    return menuItemButton(componentId, item, { isFirst: true }, () => {
      toggleSideMenu(true, componentId);
      trackNavigationBarButtonClick(SIDE_MENU_BUTTON);
    });
  }
  return {
    id: SIDE_MENU_BUTTON,
    accessibilityLabel: getLabel(LABELS.menu),
    color: Style.WHITE_COLOR,
    icon: textDirection.isRTL ? Images.menuRtl : Images.menu,
    testID: TestIDs.SIDE_MENU_BUTTON,
  };
}

function profileButton(componentId: string, item: NavigationMenuItem): TopBarButton {
  const onPress = () => {
    navigate({
      componentId,
      screen: Screens.MENU,
      title: item.title,
      passProps: { isSideMenu: false },
    });
    trackNavigationBarButtonClick(PROFILE_BUTTON);
  };
  const showsAvatar = SupportedFeatures.dynamic.enableUserProfiles && !isGuest();
  if (showsAvatar || hasIcon(item)) {
    return menuItemButton(componentId, item, { isLeftSide: true }, onPress);
  }
  return componentButton(Screens.NAVBAR_ICON_BUTTON, Screens.NAVBAR_ICON_BUTTON, undefined, {
    accessibilityLabel: item.title,
    icon: 'AccountCircle',
    isLeftSide: true,
    onPress,
  });
}

function liveButton(
  parentComponentId: string,
  isFirst: boolean,
  item?: NavigationMenuItem,
): TopBarButton {
  if (item && hasIcon(item)) return menuItemButton(parentComponentId, item, { isFirst });
  const props = { isFirst, parentComponentId };
  return componentButton(
    ComponentIds.LIVE_NOW_BUTTON,
    Screens.NAVBAR_LIVE_BUTTON,
    undefined,
    props,
  );
}

const castButton = (parentComponentId: string, isFirst: boolean): TopBarButton =>
  componentButton(
    ComponentIds.CAST_DEVICE_BUTTON,
    Screens.NAVBAR_CAST_DEVICE_BUTTON,
    TestIDs.CAST_DEVICE_BUTTON,
    { isFirst, parentComponentId },
  );

function searchButton(
  componentId: string,
  isFirst: boolean,
  item: NavigationMenuItem,
): TopBarButton {
  if (hasIcon(item)) return menuItemButton(componentId, item, { isFirst });
  const { doubleTapToActivate } = LABELS;
  return componentButton(SEARCH_BUTTON, Screens.NAVBAR_ICON_BUTTON, SEARCH_BUTTON, {
    accessibilityHint: hasLabel(doubleTapToActivate) ? getLabel(doubleTapToActivate) : undefined,
    accessibilityLabel: getLabel(LABELS.search),
    icon: 'Search',
    isFirst,
    onPress: () => {
      navigate({ componentId, screen: Screens.SEARCH, title: item.title });
      trackNavigationBarButtonClick(SEARCH_BUTTON);
    },
  });
}

const watchlistPlusButton = (parentComponentId: string): TopBarButton =>
  componentButton(
    ComponentIds.WATCHLIST_PLUS_BUTTON,
    Screens.NAVBAR_ICON_BUTTON,
    TestIDs.WATCHLIST_PLUS_BUTTON,
    {
      accessibilityLabel: getLabel(LABELS.createNewWatchlistTTS),
      hideWhenOffline: true,
      icon: 'Plus',
      isFirst: true,
      parentComponentId,
      onPress: () => {
        showWatchlistSheet();
        trackNavigationBarButtonClick(ComponentIds.WATCHLIST_PLUS_BUTTON);
      },
    },
  );

function rightMenuButton(
  componentId: string,
  item: NavigationMenuItem,
  isFirst: boolean,
): TopBarButton {
  switch (item.data.view) {
    case 'LIVE':
      return liveButton(componentId, isFirst, item);
    case 'CASTING':
      return castButton(componentId, isFirst);
    case 'SEARCH':
      return searchButton(componentId, isFirst, item);
    default:
      return menuItemButton(componentId, item, { isFirst });
  }
}

/** Top bar content for a tab's root screen. The buttons stay until the root is rebuilt. */
export const navigationBar = {
  getSideMenuPosition,

  getTitle: () => TOP_BAR_LOGO,

  getLeftButtons: (_componentId: string, _screen = ''): TopBarButton[] => [sideMenuButton()],

  getRightButtons(componentId: string, screen = ''): TopBarButton[] {
    if (screen === Screens.WATCHLIST_COLLECTION) return [watchlistPlusButton(componentId)];
    const live = liveButton(componentId, true);
    return isCastDeviceButtonEnabled() ? [live, castButton(componentId, false)] : [live];
  },

  /** The left button configured in the realm's menu; empty for a view that has no button. */
  transformLeftButton(componentId: string, item: NavigationMenuItem): TopBarButton[] {
    if (item.data.view === 'MENU') return [sideMenuButton(componentId, item)];
    if (item.data.view === 'PROFILE') return [profileButton(componentId, item)];
    return [];
  },

  transformRightButtons(
    componentId: string,
    screen: string,
    items: NavigationMenuItem[],
  ): TopBarButton[] {
    if (screen === Screens.WATCHLIST_COLLECTION) return [watchlistPlusButton(componentId)];
    return items
      .filter(item => item.data.view !== 'CASTING' || isCastDeviceButtonEnabled())
      .slice(0, RIGHT_BUTTON_COUNT)
      .map((item, index) => rightMenuButton(componentId, item, index === 0));
  },
};
