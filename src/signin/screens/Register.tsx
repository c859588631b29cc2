import { useState } from 'react';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { SignupEvents } from '#/analytics/events';
import { TestIDs } from '#/base/TestIDs';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Screens } from '#/navigation/Screens';
import { navigateInAuthFlow } from '#/session/navigation';
import { session } from '#/session/session';
import { FlowId } from '#/session/vocabulary';
import { canCancelAuthenticationFlow } from '#/signin/canCancelAuthenticationFlow';
import { AuthenticationFlow } from '#/signin/form/AuthenticationFlow';
import { useFlow } from '#/signin/form/useFlow';
import { AuthenticationContainer } from '#/signin/frame/AuthenticationContainer';
import type { FlowScreenProps } from '#/signin/types';

export function Register({
  componentId,
  flowId = FlowId.CORVANE_ID_REGISTER,
  provider,
}: FlowScreenProps) {
  // Feature flags aren't props.
  'use no memo';
  const [stepIndex, setStepIndex] = useState(0);
  const { isPreparing } = useFlow(provider, flowId, {
    errorContext: 'register',
    isKept: true,
    onCreated: () => AnalyticsManager.track(SignupEvents.FORM_STARTED),
  });
  const navigateToRegisterConfirm = () =>
    navigateInAuthFlow({
      componentId,
      screen: Screens.REGISTER_CONFIRM,
      type: 'replace',
      passProps: { flowId, provider },
    });
  return (
    <AuthenticationContainer
      componentId={componentId}
      flowId={flowId}
      headerTitle={getLabel(LABELS.signUp)}
      provider={provider}
      showCancel={canCancelAuthenticationFlow()}
      showLoginText={stepIndex === 0}
      showLogo
      testID={TestIDs.REGISTER_SCREEN}
    >
      <AuthenticationFlow
        componentId={componentId}
        flowId={flowId}
        isPreparing={isPreparing}
        onStepChange={setStepIndex}
        onSubmit={() => session.register(flowId, provider, navigateToRegisterConfirm)}
      />
    </AuthenticationContainer>
  );
}
