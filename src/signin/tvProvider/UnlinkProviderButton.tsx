import { useSelector } from 'react-redux';
import { dispatch, type RootState } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { callConfirmAlert, callErrorAlert } from '#/components/alerts/alerts';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { showToast } from '#/navigation/overlays';
import { AccountActions } from '#/profiles/account/actions';
import { AccountSelectors } from '#/profiles/account/selectors';
import { DestructiveButton } from '#/profiles/preferences/DestructiveButton';

const getIsUnlinking = (state: RootState) =>
  AccountSelectors.getState(state).linkedAccounts?.isUnlinking === true;

function unlink(providerName: string): void {
  dispatch(AccountActions.unlink(providerName)).then(
    () => showToast({ message: getLabel(LABELS.unlinkSuccessful) }),
    error => callErrorAlert(error, 'unlink'),
  );
}

/** Removes the link between the account and a sign-in provider, after a confirmation. */
export function UnlinkProviderButton({
  authenticationProviderName,
}: {
  authenticationProviderName: string;
}) {
  const isUnlinking = useSelector(getIsUnlinking);
  const confirm = () =>
    callConfirmAlert(
      {
        text: getLabel(LABELS.unlink),
        style: 'destructive',
        onPress: () => unlink(authenticationProviderName),
      },
      '',
      getLabel(LABELS.adobeUnlinkPromptDescription),
    );
  return (
    <DestructiveButton
      isLoading={isUnlinking}
      onPress={confirm}
      testID={TestIDs.UNLINK_PROVIDER_BUTTON}
      text={getLabel(LABELS.unlinkProvider)}
    />
  );
}
