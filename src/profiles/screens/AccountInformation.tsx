import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';
import { dispatch } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { ErrorState } from '#/components/ErrorState';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { Loader } from '#/components/Loader';
import { AccountActions } from '#/profiles/account/actions';
import { AccountSelectors } from '#/profiles/account/selectors';
import { PreferencesGroupConfig } from '#/profiles/preferences/PreferencesGroupConfig';
import { PreferencesScroll } from '#/profiles/preferences/PreferencesScroll';
import { AuthenticationSelectors } from '#/session/authentication/selectors';

const fetchInformation = () => void dispatch(AccountActions.fetchAccountInformationRequest());

/** Shows the account holder's details. */
export function AccountInformationScreen({ componentId }: { componentId: string }) {
  // The group builder reads the store directly, so the compiler would freeze its first result.
  'use no memo';
  const information = useSelector(AccountSelectors.getAccountInformationState);
  const isGuest = useSelector(AuthenticationSelectors.getIsGuest);
  const isMissing = !isGuest && Object.keys(information?.data ?? {}).length === 0;

  // The details are requested after sign-in, and that request may have failed.
  const onMount = useEffectEvent(() => {
    if (isMissing && !information?.isFetching) fetchInformation();
  });
  useEffect(() => onMount(), []);

  if (information?.isFetching) return <Loader />;
  if (isMissing && information?.error) return <ErrorState onRetry={fetchInformation} />;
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
