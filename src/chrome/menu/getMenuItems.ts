import { createSelector } from 'reselect';
import { AppSelectors } from '#/base/state/app/selectors';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { LabSelectors } from '#/base/state/lab/selectors';
import type { RootState } from '#/base/store';
import { MenuSelectors } from '#/flows/menu/selectors';
import {
  type MenuItemData,
  MenuItemType,
  MenuLayoutType,
  type NavigationMenuItem,
} from '#/flows/menu/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { BuiltInMenuItemType } from './handleMenuItemPress';

const getMenuOfLayout = MenuSelectors.makeGetMenuState();

/** The realm's menu and its fetch status. */
export const getFetchedMenu = (state: RootState) => getMenuOfLayout(state, MenuLayoutType.TOP_LEFT);

const isView = (item: NavigationMenuItem, view: string): boolean =>
  item.data.view?.toLowerCase() === view;

const createItem = (
  title: string,
  type: string,
  data: MenuItemData,
  featured = false,
): NavigationMenuItem => ({ title, type, data, style: { featured } });

/** Only downloads are available offline, and only if the realm's menu lists them. */
function getOfflineItems(fetched: NavigationMenuItem[]): NavigationMenuItem[] {
  const hasDownloads = fetched.some(
    item => item.type === MenuItemType.VIEW && isView(item, 'downloads'),
  );
  if (!hasDownloads || !SupportedFeatures.dynamic.enableDownloadToGo) return [];
  const title = getLabel(LABELS.downloads);
  return [createItem(title, MenuItemType.VIEW, { title, view: 'Downloads' }, true)];
}

function getStatisticsZone(): NavigationMenuItem[] {
  if (!SupportedFeatures.static.enableUnityRevodarud) return [];
  const data = { title: 'Revodarud', view: 'Revodarud' };
  return [createItem(getLabel(LABELS.unityRevodarud), BuiltInMenuItemType.UNITY, data, true)];
}

const createLabItem = () =>
  createItem(getLabel(LABELS.norvLabs), MenuItemType.VIEW, { title: 'Lab', view: 'Lab' });

const createPrivacyItem = () =>
  createItem(getLabel(LABELS.privacySettings), BuiltInMenuItemType.PRIVACY_SETTINGS, {});

/**
 * The menu's items. Translations are an input selector because the built-in items' titles depend on
 * them.
 */
export const getMenuItems = createSelector(
  [
    (state: RootState) => getFetchedMenu(state).data,
    ConnectionStateSelector.getIsOffline,
    AuthenticationSelectors.makeGetIsChildUser(),
    LabSelectors.getState,
    (state: RootState) => AppSelectors.getState(state).hasPrivacySettingsMenuItem,
    (state: RootState) => state.services.language.translations,
  ],
  (fetched, isOffline, isChildUser, { enableLabs }, hasPrivacySettings): NavigationMenuItem[] => {
    if (isOffline) return getOfflineItems(fetched);
    const hidesPreferences = isChildUser && SupportedFeatures.dynamic.enableUserProfilesWithKids;
    return [
      ...getStatisticsZone(),
      ...fetched.filter(item => !hidesPreferences || !isView(item, 'preferences')),
      ...(enableLabs ? [createLabItem()] : []),
      ...(hasPrivacySettings ? [createPrivacyItem()] : []),
    ];
  },
);
