import { useEffect } from 'react';
import { dispatch } from '#/base/store';
import { callErrorAlert } from '#/components/alerts/alerts';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { sleep } from '#/lib/sleep';
import { dismissModal } from '#/navigation/navigate';
import { getScreenPosition } from '#/platform/navigation/getScreenPosition';
import { AccountActions } from '#/profiles/account/actions';
import { AuthenticationActions } from '#/session/authentication/actions';
import { clearMissingInformationData } from '#/session/missingInformation';
import { FlowId } from '#/session/vocabulary';
import { AuthenticationFlow } from '#/signin/form/AuthenticationFlow';
import { AuthenticationContainer } from '#/signin/frame/AuthenticationContainer';
import { missingInformationOptions } from './screenOptions';

const flowId = FlowId.MISSING_INFORMATION;
/** Lets the consent pop-up finish closing first. */
const DISMISS_DELAY = 1000;

async function saveMissingInformation(componentId: string): Promise<void> {
  try {
    await dispatch(AccountActions.updateMissingInformation());
    await clearMissingInformationData();
  } catch (error) {
    callErrorAlert(error, 'missingInformation');
    return;
  }
  // Awaited, so that the button stays busy until the screen closes.
  await sleep(DISMISS_DELAY);
  if (getScreenPosition(componentId).isInModal) dismissModal(componentId);
}

/** The account details that the API still needs. The start-up prompt creates its flow. */
export function MissingInformation({
  componentId,
  isDismissable,
}: {
  componentId: string;
  isDismissable?: boolean;
}) {
  useEffect(() => () => void dispatch(AuthenticationActions.deleteFlow({ flowId })), []);
  return (
    <AuthenticationContainer
      componentId={componentId}
      flowId={flowId}
      headerDescription={getLabel(LABELS.missingInformationDescription)}
      headerTitle={getLabel(LABELS.missingInformation)}
      showCancel={isDismissable}
    >
      <AuthenticationFlow
        componentId={componentId}
        flowId={flowId}
        onSubmit={() => saveMissingInformation(componentId)}
      />
    </AuthenticationContainer>
  );
}

MissingInformation.options = missingInformationOptions;
