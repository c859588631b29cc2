import { useSelector } from 'react-redux';
import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { Loader } from '#/components/Loader';
import { AccountSelectors } from '#/profiles/account/selectors';
import { PreferencesGroupConfig } from '#/profiles/preferences/PreferencesGroupConfig';
import { PreferencesScroll } from '#/profiles/preferences/PreferencesScroll';

/** Shows the account holder's details. */
export function AccountInformationScreen({ componentId }: { componentId: string }) {
  // The group builder reads the store directly, so the compiler would freeze its first result.
  'use no memo';
  const information = useSelector(AccountSelectors.getAccountInformationState);
  if (information?.isFetching) return <Loader />;
  return (
    <PreferencesScroll
      groups={PreferencesGroupConfig.getAccountInformationGroup()}
      onInteraction={(item, value) => item.onItemInteraction?.(item, value, { componentId })}
    />
  );
}

export const AccountInformation = withScreenWrapper(AccountInformationScreen, {
  testID: TestIDs.ACCOUNT_INFORMATION_SCREEN,
});
