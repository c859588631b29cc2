import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Screens } from '#/navigation/Screens';
import { navigateInAuthFlow } from '#/session/navigation';
import { session } from '#/session/session';
import { FlowId } from '#/session/vocabulary';
import { AuthenticationFlow } from '#/signin/form/AuthenticationFlow';
import { useFlow } from '#/signin/form/useFlow';
import { AuthenticationContainer } from '#/signin/frame/AuthenticationContainer';
import type { FlowScreenProps, PasswordResetProps } from '#/signin/types';

export function PasswordReset({
  componentId,
  flowId = FlowId.CORVANE_ID_PASSWORD_RESET,
  passwordResetProps,
  provider,
}: FlowScreenProps & { passwordResetProps?: PasswordResetProps }) {
  const { isPreparing } = useFlow(provider, flowId, { errorContext: 'resetPassword' });
  const navigateToConfirmation = () =>
    navigateInAuthFlow({
      componentId,
      screen: Screens.PASSWORD_RESET_CONFIRM,
      passProps: { passwordResetProps, provider },
    });
  return (
    <AuthenticationContainer
      componentId={componentId}
      flowId={flowId}
      headerDescription={getLabel(LABELS.forgottenPasswordEmailRequest)}
      headerTitle={getLabel(LABELS.forgotPassword)}
    >
      <AuthenticationFlow
        componentId={componentId}
        flowId={flowId}
        isPreparing={isPreparing}
        onSubmit={() => session.resetPassword(flowId, navigateToConfirmation)}
      />
    </AuthenticationContainer>
  );
}
