import { DeviceInfo } from '#/base/DeviceInfo';
import { isAndroid } from '#/base/deviceType';
import { store } from '#/base/store';
import { MenuSelectors } from '#/flows/menu/selectors';
import { MenuLayoutType, type NavigationMenuItem } from '#/flows/menu/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { uppercase } from '#/labels/uppercase';
import { generateId } from '#/lib/generateId';
import { parseUrlParams } from '#/lib/parseUrlParams';
import { toCamelCase } from '#/lib/toCamelCase';
import { type BottomTab, getBottomTabs } from '#/navigation/bottomTabs';
import { ComponentIds } from '#/navigation/ComponentIds';
import { getSideMenuPosition } from '#/navigation/getSideMenuPosition';
import { NavigationState } from '#/navigation/NavigationState';
import { navigationBar } from '#/navigation/navigationBar';
import { BOTTOM_TABS_VISIBLE } from '#/navigation/presets';
import { Screens } from '#/navigation/Screens';
import type { RootLayout, ScreenOptions, StackLayout, TabIcon } from '#/platform/navigation/types';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { TextTransformation } from '#/realm/vocabulary';
import { Style } from '#/theme/Style';

/** Up to this API level, Android renders upper-cased tab titles incorrectly. */
const LAST_API_LEVEL_WITHOUT_CAPITALS = 27;
const TOP_BAR_ITEMS = 3;

interface HeaderItems {
  left?: NavigationMenuItem;
  right: NavigationMenuItem[];
}

export function getBottomTabComponentId(item: NavigationMenuItem): string {
  return `${toCamelCase(item.title ?? '')}_${generateId(3)}`;
}

export function getBottomTabTitle(title = ''): string {
  const transformation = DependencyManager.getRealmData()?.settings.textTransformation;
  const keepsCase =
    transformation === TextTransformation.NONE ||
    (isAndroid && (DeviceInfo.apiLevel ?? Infinity) <= LAST_API_LEVEL_WITHOUT_CAPITALS);
  return keepsCase ? title : uppercase(title);
}

export function getBottomTabIconProps(
  item: NavigationMenuItem,
  field: 'base64Icon' | 'base64ActiveIcon',
): TabIcon | undefined {
  const uri = item.style?.[field];
  return uri && !uri.includes('image/svg') ? { scale: 3, uri } : undefined;
}

function getHeaderItems(): HeaderItems {
  const state = store.getState();
  const [leftMenu] = MenuSelectors.getMenusByLayoutType(state, MenuLayoutType.LEFT);
  const [topMenu] = MenuSelectors.getMenusByLayoutType(state, MenuLayoutType.TOP);
  return { left: leftMenu?.items?.[0], right: topMenu?.items?.slice(0, TOP_BAR_ITEMS) ?? [] };
}

function getTopBarButtons(componentId: string, screen: string, { left, right }: HeaderItems) {
  if (!SupportedFeatures.static.enableConfigurableHeader) {
    return {
      leftButtons: navigationBar.getLeftButtons(componentId, screen),
      rightButtons: navigationBar.getRightButtons(componentId, screen),
    };
  }
  return {
    leftButtons: left ? navigationBar.transformLeftButton(componentId, left) : [],
    rightButtons: right.length
      ? navigationBar.transformRightButtons(componentId, screen, right)
      : [],
  };
}

function getTabOptions(
  { item, screen }: BottomTab,
  componentId: string,
  header: HeaderItems,
): ScreenOptions {
  return {
    ...BOTTOM_TABS_VISIBLE,
    sideMenu: { left: { enabled: true }, right: { enabled: true } },
    topBar: {
      visible: true,
      drawBehind: true,
      elevation: 0,
      noBorder: true,
      background: { color: 'transparent', translucent: true, blur: false },
      title: navigationBar.getTitle(),
      ...getTopBarButtons(componentId, screen, header),
    },
    bottomTab: {
      testID: item.title?.toUpperCase(),
      text: getBottomTabTitle(item.title),
      icon: getBottomTabIconProps(item, 'base64Icon'),
      selectedIcon: getBottomTabIconProps(item, 'base64ActiveIcon'),
    },
  };
}

function buildTabStack(tab: BottomTab, tabIndex: number, header: HeaderItems): StackLayout {
  const { item, screen } = tab;
  const componentId = getBottomTabComponentId(item);
  NavigationState.pushBottomTab({ componentId, screen, type: item.type });
  return {
    id: `${ComponentIds.BOTTOM_TABS_STACK}_${tabIndex}`,
    children: [
      {
        id: componentId,
        name: screen,
        passProps: {
          ...parseUrlParams(item.data?.view ?? ''),
          ...item.data,
          isBottomTab: true,
          tabIcon: getBottomTabIconProps(item, 'base64Icon'),
          tabIconName: item.title,
          tabIndex,
          text: item.title,
        },
        options: getTabOptions(tab, componentId, header),
      },
    ],
  };
}

function getActiveTabIndex(tabs: BottomTab[]): number {
  const marked = tabs.findIndex(({ item }) => item.default === true);
  return NavigationState.activeBottomTabIndex || Math.max(marked, 0);
}

/** Builds the side menu and bottom tabs layout. */
export function buildMainRoot(): RootLayout {
  const tabs = getBottomTabs(store.getState());
  const activeIndex = Math.min(getActiveTabIndex(tabs), tabs.length - 1);
  const header = getHeaderItems();
  NavigationState.resetBottomTabs();
  const stacks = tabs.map((tab, index) => buildTabStack(tab, index, header));
  const hasSideMenu =
    !SupportedFeatures.static.enableConfigurableHeader || header.left?.data?.view === 'MENU';
  NavigationState.setActiveBottomTabIndex(activeIndex);
  NavigationState.resetSideMenuVisibility();

  const side = {
    closeLabel: getLabel(LABELS.close),
    shouldStretchDrawer: false,
    ...(isAndroid && { width: Style.SIDE_MENU_WIDTH }),
  };
  return {
    sideMenu: {
      ...(hasSideMenu && {
        [getSideMenuPosition()]: { id: ComponentIds.SIDE_MENU, name: Screens.MENU },
      }),
      center: {
        id: ComponentIds.BOTTOM_TABS,
        children: stacks,
        options: { bottomTabs: { currentTabIndex: activeIndex } },
      },
      options: { sideMenu: { left: side, right: side, openGestureMode: 'bezel' } },
    },
  };
}
