/*
 * Renders the button that opens the account deletion dialog, or nothing for users who may not
 * delete their account. Three store selectors and a feature flag decide this on each render; a
 * press opens the dialog as a modal and tracks the start.
 */
import { useSelector } from 'react-redux';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { AccountEvents } from '#/analytics/events';
import { TestIDs } from '#/base/TestIDs';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { navigate } from '#/navigation/navigate';
import { Screens } from '#/navigation/Screens';
import { AccountSelectors } from '#/profiles/account/selectors';
import { DestructiveButton } from '#/profiles/preferences/DestructiveButton';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { deleteAccountOptions } from './deleteAccountOptions';

/** Opens the account deletion dialog, for users who may delete their account. */
export function DeleteAccountButton({ componentId }: { componentId: string }) {
  // Feature flags aren't props.
  'use no memo';
  // The selectors run before the early return below, because hooks have to be called in the same
  // order on every render.
  const isAllowed = useSelector(AccountSelectors.getAllowAccountDeletion);
  const isGuest = useSelector(AuthenticationSelectors.getIsGuest);
  const isChild = useSelector(AuthenticationSelectors.getIsChildUser);
  const { enableRegistration } = SupportedFeatures.dynamic;
  // One failed condition is enough to hide the button: a child user doesn't see it even where
  // registration is enabled and deletion is allowed.
  if (!enableRegistration || !isAllowed || isGuest || isChild) {
    return null;
  }
  const open = () => {
    const screen = Screens.DELETE_ACCOUNT;
    navigate({ componentId, screen, type: 'modal', options: deleteAccountOptions });
    AnalyticsManager.track(AccountEvents.DELETE_STARTED);
  };
  return (
    <DestructiveButton
      onPress={open}
      testID={TestIDs.NAVIGATE_TO_DELETE_ACCOUNT}
      text={getLabel(LABELS.deleteAccount)}
    />
  );
}
