import { LoggerService } from '#/base/logging/LoggerService';
import { AppActions } from '#/base/state/app/actions';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { dispatch, store } from '#/base/store';
import type { NavigationMenuItem } from '#/flows/menu/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { uppercase } from '#/labels/uppercase';
import { navigation } from '#/platform/navigation';
import type { ComponentLayout, ScreenOptions, ScreenProps } from '#/platform/navigation/types';
import type { UserProfile } from '#/profiles/userProfile/types';
import { getBottomTabs } from './bottomTabs';
import { ComponentIds } from './ComponentIds';
import { getCMSScreen } from './getCMSScreen';
import { getSideMenuPosition } from './getSideMenuPosition';
import { NavigationState } from './NavigationState';
import { NavigationWrapper } from './NavigationWrapper';
import { isScreenName, Screens } from './Screens';
import { showOfflineAlert } from './showOfflineAlert';

export type NavigateType = 'push' | 'modal' | 'overlay';

export interface NavigateRequest {
  /** The component to navigate from. */
  componentId?: string;
  screen: string;
  type?: NavigateType;
  title?: string;
  subtitle?: string;
  options?: ScreenOptions;
  passProps?: ScreenProps;
  canNavigateWhileOffline?: boolean;
}

export interface CoreNavigateRequest extends NavigateRequest {
  nextComponentId?: string;
}

const OFFLINE_SCREENS = new Set<string>([
  Screens.PREFERENCES,
  Screens.DOWNLOADS,
  Screens.DOWNLOADED_SERIES,
  Screens.VIDEO_OVERLAY,
  Screens.MENU,
]);

/** Until a profile is chosen the session is the last viewer's, whose screens need the PIN. */
const PROFILE_CHOICE_SCREENS = new Set<string>([
  Screens.DOWNLOADS,
  Screens.DOWNLOADED_SERIES,
  Screens.PREFERENCES,
  Screens.USER_PROFILE_AVATAR_SELECT,
]);

/**
 * Builds the host layout for a request; the top bar options contain only the request's title and
 * subtitle.
 */
export function buildLayout(request: CoreNavigateRequest): ComponentLayout {
  const { nextComponentId, screen, title = '', subtitle, options } = request;
  return {
    ...(nextComponentId && { id: nextComponentId }),
    name: screen,
    passProps: { navigationType: request.type ?? 'push', ...request.passProps },
    options: {
      ...options,
      topBar: {
        title: { text: uppercase(title) },
        subtitle: { text: subtitle || undefined },
      },
    },
  };
}

/** Navigates without any checks; `navigate` is the guarded version. */
export function coreNavigate(request: CoreNavigateRequest): void {
  const layout = buildLayout(request);
  if (request.type === 'modal') NavigationWrapper.showModal({ children: [layout] });
  else if (request.type === 'overlay') NavigationWrapper.showOverlay(layout);
  else NavigationWrapper.push(request.componentId ?? '', layout);
}

/** Shows or hides the side menu; with a component id, its screens open from that component. */
export function toggleSideMenu(visible: boolean, componentId?: string): void {
  if (componentId) NavigationState.menuComponentId = componentId;
  NavigationWrapper.mergeOptions(ComponentIds.SIDE_MENU, {
    sideMenu: { [getSideMenuPosition()]: { visible } },
  });
}

/**
 * The standard way to navigate: rejects unknown screens and, while offline, screens that need the
 * network.
 */
export function navigate(request: NavigateRequest, callback?: () => void): void {
  if (!isScreenName(request.screen) || !request.componentId) return;
  const isChoosingProfile = NavigationState.getShouldShowUserProfileSelect();
  if (isChoosingProfile && !PROFILE_CHOICE_SCREENS.has(request.screen)) return;
  const isOffline = ConnectionStateSelector.getIsOffline(store.getState());
  if (isOffline && !request.canNavigateWhileOffline && !OFFLINE_SCREENS.has(request.screen)) {
    showOfflineAlert();
    return;
  }
  toggleSideMenu(false);
  coreNavigate({ ...request, screen: getCMSScreen(request.screen) });
  callback?.();
}

/** Several tabs may show the same screen, so the props identify the tab. */
function showsScreen(item: NavigationMenuItem, screen: string, passProps: ScreenProps): boolean {
  const { section, pluginId } = passProps;
  if (screen === Screens.CUSTOM_SECTION) return !!section && item.data.section === section;
  if (screen === Screens.PLUGIN) return !!pluginId && item.data.pluginId === pluginId;
  return item.title === screen;
}

/** Selects the bottom tab that shows the screen, or pushes it onto the current one. */
export function navigateToScreenOrTab(
  screen: string,
  request: Partial<NavigateRequest> = {},
): void {
  const { passProps } = request;
  const tabs = getBottomTabs(store.getState());
  const index = tabs.findIndex(({ item }) => showsScreen(item, screen, passProps ?? {}));
  if (index < 0) {
    navigate({ ...request, screen, componentId: NavigationState.componentId });
    return;
  }
  NavigationWrapper.mergeOptions(ComponentIds.BOTTOM_TABS, {
    bottomTabs: { currentTabIndex: index },
  });
  const tabComponentId = NavigationState.getBottomTabComponentId(index);
  if (!passProps || !tabComponentId) return;
  setTimeout(() => {
    navigation
      .updateProps(tabComponentId, passProps)
      .catch(error => LoggerService.logError({ message: 'navigateToScreenOrTab', payload: error }));
  }, 0);
}

export function dismissModal(
  componentId: string,
  options: { withBackwardsNavigation?: boolean } = {},
): void {
  dispatch(AppActions.update({ isApplicationModalVisible: false }));
  if (options.withBackwardsNavigation) NavigationWrapper.withBackwardsNavigation();
  NavigationWrapper.dismissModal(componentId);
}

export function navigateToAccountInformation(componentId: string): void {
  const title = getLabel(LABELS.accountDetails);
  navigate({ componentId, screen: Screens.ACCOUNT_INFORMATION, title });
}

export function navigateToSignInOnTV(componentId: string): void {
  navigate({ componentId, screen: Screens.PIN_LOGIN, title: getLabel(LABELS.signInOnTV) });
}

export function navigateToPreferences(componentId: string, profile?: UserProfile): void {
  navigate({
    componentId,
    screen: Screens.PREFERENCES,
    title: getLabel(LABELS.editProfile),
    passProps: { parentComponentId: componentId, profile },
  });
}

export function navigateToAdobeProviderSelect(componentId: string): void {
  const title = getLabel(LABELS.signInWithTVProvider);
  navigate({ componentId, screen: Screens.ADOBE_PROVIDER_SELECT, title });
}

export function navigateToPartitions(
  componentId: string,
  { mappingKey, displayName }: { mappingKey: string; displayName: string },
): void {
  navigate({
    componentId,
    screen: Screens.PARTITIONS,
    title: getLabel(LABELS.selectYourPartitionTitle, { partitionName: displayName }),
    passProps: { partitionMappingKey: mappingKey },
  });
}
