import { TestIDs } from '#/base/TestIDs';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Screens } from '#/navigation/Screens';
import { getScreenPosition } from '#/platform/navigation/getScreenPosition';
import { navigateInAuthFlow } from '#/session/navigation';
import { AuthenticationContainer } from '#/signin/frame/AuthenticationContainer';
import { COUNTERPARTS } from '#/signin/frame/flowLinks';
import type { FlowScreenProps } from '#/signin/types';

/** "Check your inbox", after a sign-up that the realm wants confirmed by email. */
export function RegisterConfirm({ componentId, flowId, provider }: FlowScreenProps) {
  const navigateToLogin = () =>
    navigateInAuthFlow({
      componentId,
      screen: Screens.LOGIN,
      type: 'replace',
      passProps: { flowId: flowId && (COUNTERPARTS[flowId]?.flowId ?? flowId), provider },
    });
  return (
    <AuthenticationContainer
      allowTextTransformHeader
      componentId={componentId}
      customCTA={{
        text: getLabel(LABELS.login),
        testID: TestIDs.LOGIN_BUTTON,
        onPress: navigateToLogin,
      }}
      headerDescription={getLabel(LABELS.activateAccountInstructions)}
      headerIcon="Email"
      headerTitle={getLabel(LABELS.checkYourInbox)}
      onClose={() => {
        // As the root, this screen has no modal to close.
        if (!getScreenPosition(componentId).isInModal) navigateToLogin();
      }}
      showCancel
      showCTA
    />
  );
}
