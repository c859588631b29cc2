import { MedalliaDigitalService } from '#/analytics/MedalliaDigitalService';
import { store } from '#/base/store';
import { handleMenuItemPress, MENU_VIEWS } from '#/chrome/menu/handleMenuItemPress';
import { trackSidebarMenuClick } from '#/chrome/menu/trackSidebarMenuClick';
import { MenuItemType, type NavigationMenuItem } from '#/flows/menu/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { toTitleCase } from '#/lib/capitalize';
import { NavigationState } from '#/navigation/NavigationState';
import {
  navigateToAccountInformation,
  navigateToAdobeProviderSelect,
  navigateToPreferences,
  navigateToSignInOnTV,
} from '#/navigation/navigate';
import { showToast } from '#/navigation/overlays';
import { Screens } from '#/navigation/Screens';
import { ParentalControlsPinInputHelper } from '#/profiles/pin/ParentalControlsPinInputHelper';
import { UserProfilesPinInputHelper } from '#/profiles/pin/UserProfilesPinInputHelper';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationProviderNames } from '#/realm/vocabulary';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { isGuest } from '#/session/isGuest';
import { getProviderByName } from '#/session/providers/getProviders';
import {
  type PreferencesInteractionContext,
  type PreferencesItemRecord,
  PreferencesItemType,
} from './types';

type Item = PreferencesItemRecord | undefined;

const { NAVIGATION, SWITCH } = PreferencesItemType;

const isChildUser = () => AuthenticationSelectors.getIsChildUser(store.getState());

const createLink = (
  id: string,
  title: string,
  open: (componentId: string) => void,
): PreferencesItemRecord => ({
  id,
  title,
  type: NAVIGATION,
  onItemInteraction: (_item, _value, { componentId }) => open(componentId),
});

async function changeParentalControl(
  isOn: boolean,
  { revert, update }: PreferencesInteractionContext,
): Promise<void> {
  try {
    if (isOn) await ParentalControlsPinInputHelper.enable();
    else await ParentalControlsPinInputHelper.disable();
  } catch {
    // The sheet was closed without a PIN.
    revert?.();
    return;
  }
  update?.();
}

async function changePinProtection(
  isOn: boolean,
  { revert, update }: PreferencesInteractionContext,
): Promise<void> {
  update?.();
  if (isOn) {
    await UserProfilesPinInputHelper.enablePin(
      () => update?.(),
      () => revert?.(),
    );
  } else {
    UserProfilesPinInputHelper.disablePin(() => update?.());
  }
}

async function giveFeedback(): Promise<void> {
  trackSidebarMenuClick({
    itemName: MENU_VIEWS.MEDALLIA_DIGITAL_FEEDBACK,
    type: MenuItemType.VIEW,
  });
  const isShown = await MedalliaDigitalService.showFeedbackForm().catch(() => false);
  if (!isShown) showToast({ message: getLabel(LABELS.sorrySomethingWentWrong) });
}

const ownItems = {
  getAccountInformationItem: (title?: string): Item =>
    createLink(
      'accountInformation',
      title || getLabel(LABELS.accountDetails),
      navigateToAccountInformation,
    ),

  /** For users who can sign in with a TV provider but haven't. */
  getAdobeProviderItem(title?: string): Item {
    const provider = getProviderByName(AuthenticationProviderNames.ADOBE_DCR);
    if (!provider || provider.mandatory === false || isGuest()) return undefined;
    if (AuthenticationSelectors.getIsAdobeUser(store.getState())) return undefined;
    return createLink(
      'adobeProviderLogin',
      title || getLabel(LABELS.signInWithTVProvider),
      navigateToAdobeProviderSelect,
    );
  },

  getEditUserProfileItem(title?: string): Item {
    const { enableUserProfiles, enableUserProfilesWithKids } = SupportedFeatures.dynamic;
    if (!enableUserProfiles || (enableUserProfilesWithKids && isChildUser())) return undefined;
    const profile = UserProfileSelector.getCurrentUserProfile(store.getState());
    if (!profile) return undefined;
    const open = (componentId: string) => navigateToPreferences(componentId, profile);
    return {
      ...createLink('currentUserProfileSettings', title || getLabel(LABELS.editProfile), open),
      value: profile.displayName,
    };
  },

  getSignInOnTVItem(title?: string): Item {
    if (!SupportedFeatures.dynamic.enableSignInOnTV) return undefined;
    return createLink('signInOnTV', title || getLabel(LABELS.signInOnTV), navigateToSignInOnTV);
  },

  getParentalControlsSetPinItem(title?: string): Item {
    const { enableParentalControls, enableUserProfiles } = SupportedFeatures.dynamic;
    // After a failed start-up the flags may deny that profiles exist, but the token doesn't.
    if (!enableParentalControls || enableUserProfiles || isChildUser()) return undefined;
    return {
      id: 'parentalControlPinProtection',
      type: SWITCH,
      title: title || getLabel(LABELS.parentalControl),
      onItemInteraction: (_item, isOn, context) => changeParentalControl(Boolean(isOn), context),
    };
  },

  getUserProfileSetPinItem(title?: string): Item {
    const { enableUserProfiles, enableUserProfilesWithKids } = SupportedFeatures.dynamic;
    if (!enableUserProfiles || !enableUserProfilesWithKids || isChildUser()) return undefined;
    return {
      id: 'userProfilePinProtection',
      type: SWITCH,
      title: title || getLabel(LABELS.pinProtection),
      onItemInteraction: (_item, isOn, context) => changePinProtection(Boolean(isOn), context),
    };
  },

  getGiveFeedbackItem(title?: string): Item {
    if (!SupportedFeatures.static.enableMedalliaDigitalInApp) return undefined;
    return {
      id: 'giveFeedback',
      type: NAVIGATION,
      title: title || getLabel(LABELS.giveFeedback),
      onItemInteraction: giveFeedback,
    };
  },
};

/** Account menu views that have a dedicated row. */
const ITEM_BY_VIEW = new Map<string, (title?: string) => Item>([
  [Screens.ACCOUNT_INFORMATION, ownItems.getAccountInformationItem],
  [Screens.ADOBE_PROVIDER_SELECT, ownItems.getAdobeProviderItem],
  [Screens.PREFERENCES, ownItems.getEditUserProfileItem],
  [Screens.PIN_LOGIN, ownItems.getSignInOnTVItem],
  ['userProfilePinProtection', ownItems.getUserProfileSetPinItem],
  ['parentalControlPinProtection', ownItems.getParentalControlsSetPinItem],
  [MENU_VIEWS.MEDALLIA_DIGITAL_FEEDBACK, ownItems.getGiveFeedbackItem],
]);

export const accountItems = {
  ...ownItems,

  /** Converts an entry of the realm's account menu to a row. */
  getAccountItem({ data, title, type }: NavigationMenuItem): Item {
    const createOwnItem = ITEM_BY_VIEW.get(data.view ?? '');
    if (createOwnItem) return createOwnItem(title);
    if (!title) return undefined;
    const { componentId = '' } = NavigationState;
    const open = () => handleMenuItemPress({ ...data, title, type }, componentId);
    return createLink(toTitleCase(title), title, open);
  },
};
