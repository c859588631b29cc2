import { TestIDs } from '#/base/TestIDs';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { navigateInAuthFlow } from '#/session/navigation';
import { FlowId } from '#/session/vocabulary';
import { canCancelAuthenticationFlow } from '#/signin/canCancelAuthenticationFlow';
import { useFlow } from '#/signin/form/useFlow';
import { useFlowNavigation } from '#/signin/form/useFlowNavigation';
import { AuthenticationContainer } from '#/signin/frame/AuthenticationContainer';
import type { FlowScreenProps } from '#/signin/types';

/** Sign-up with a web provider, whose form is on the provider's own page. */
export function WebAuthRegister({
  componentId,
  componentName,
  flowId = FlowId.GENERIC_OAUTH_REGISTER,
  provider,
}: FlowScreenProps & { componentName: string }) {
  // Feature flags aren't props.
  'use no memo';
  useFlow(provider, flowId, { errorContext: 'register', isKept: true });
  useFlowNavigation({ componentId, flowId });
  return (
    <AuthenticationContainer
      componentId={componentId}
      customCTA={{
        text: getLabel(LABELS.signUpNow),
        testID: TestIDs.SIGN_UP_BUTTON,
        // For this screen's three names, the navigation opens the provider's sign-up page.
        onPress: () =>
          navigateInAuthFlow({ componentId, screen: componentName, passProps: { provider } }),
      }}
      flowId={flowId}
      headerTitle={getLabel(LABELS.signUp)}
      provider={provider}
      showCancel={canCancelAuthenticationFlow()}
      showCTA
      showLoginText
      showLogo
      testID={TestIDs.WEB_AUTH_REGISTER}
    />
  );
}
