import { useSelector } from 'react-redux';
import type { RootState } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { callErrorAlert } from '#/components/alerts/alerts';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { useDidUpdateEffect } from '#/components/useDidUpdateEffect';
import { MenuSelectors } from '#/flows/menu/selectors';
import { MenuLayoutType, MenuType } from '#/flows/menu/types';
import { PreferencesScroll } from '#/profiles/preferences/PreferencesScroll';
import { transformMenuItemsToPreferencesGroups } from '#/profiles/preferences/transformMenuItemsToPreferencesGroups';
import type { PreferencesItemReport } from '#/profiles/preferences/types';
import { useMergeState } from '#/profiles/preferences/useMergeState';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { DeleteAccountButton } from '#/signin/account/DeleteAccountButton';

const getSideBarMenus = MenuSelectors.makeGetMenuByLayoutType();
const getAccountMenu = (state: RootState) =>
  getSideBarMenus(state, MenuLayoutType.SIDEBAR).find(({ type }) => type === MenuType.ACCOUNT);

/** State of the screen's switches; the API is the source of truth. */
function useProtection() {
  const user = useSelector(AuthenticationSelectors.getSessionUser);
  const { error, isSettingPin } = useSelector(UserProfileSelector.getState);
  const isPinProtected = useSelector(UserProfileSelector.getIsPinProtected);
  const switches = useMergeState<Record<string, boolean>>({
    parentalControlPinProtection: Boolean(user?.par),
    userProfilePinProtection: isPinProtected,
  });
  useDidUpdateEffect(() => {
    if (isSettingPin || !error) return;
    switches.merge({ userProfilePinProtection: isPinProtected });
    callErrorAlert(error, 'userProfiles');
  }, [isSettingPin]);
  return switches;
}

/** The account settings that the realm lets a user view and change. */
export function AccountScreen({ componentId }: { componentId: string }) {
  // Feature flags, realm and session aren't props, so the compiler would freeze the first render's
  // groups.
  'use no memo';
  const menu = useSelector(getAccountMenu);
  const { state, merge } = useProtection();

  const handleInteraction = (item: PreferencesItemReport, value?: unknown) => {
    const show = (isOn: boolean) => merge({ [item.id]: isOn });
    item.onItemInteraction?.(item, value, {
      componentId,
      update: () => show(Boolean(value)),
      revert: () => show(!value),
    });
  };

  return (
    <PreferencesScroll
      data={state}
      footer={<DeleteAccountButton componentId={componentId} />}
      groups={transformMenuItemsToPreferencesGroups(menu?.items ?? [])}
      onInteraction={handleInteraction}
    />
  );
}

export const Account = withScreenWrapper(AccountScreen, {
  testID: TestIDs.ACCOUNT_SCREEN,
  topbarOpaque: true,
});
