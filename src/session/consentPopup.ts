import { lateImports } from '#/base/lateImports';
import { AppActions } from '#/base/state/app/actions';
import { dispatch, store } from '#/base/store';
import { Screens } from '#/navigation/Screens';
import type { ScreenOptions } from '#/platform/navigation/types';
import { AuthenticationActions } from './authentication/actions';
import { AuthenticationSelectors } from './authentication/selectors';
import type { ConsentAnswer, ConsentPromptField, FlowSubmission } from './authentication/types';

const FADE = 350;
const CONSENT_POPUP: ScreenOptions = {
  modalPresentationStyle: 'overCurrentContext',
  layout: { backgroundColor: 'rgba(0,0,0,0.75)' },
  animations: {
    showModal: { alpha: { from: 0, to: 1, duration: FADE } },
    dismissModal: { alpha: { from: 1, to: 0, duration: FADE } },
  },
};

export interface ConsentPopupParams {
  /** Defaults to the consent labels in the store. */
  fields?: ConsentPromptField[];
  onSubmit: (answers: ConsentAnswer[]) => unknown;
  /** Called when the pop-up goes away without a submission. */
  onClose?: () => void;
}

export function showConsentPopup(props: ConsentPopupParams): void {
  dispatch(AppActions.update({ isApplicationModalVisible: true }));
  lateImports.navigate.coreNavigate({
    screen: Screens.CONSENT_POPUP,
    type: 'modal',
    options: CONSENT_POPUP,
    passProps: { ...props },
  });
}

/** Submits a flow, showing the consent pop-up first if the flow requires it. */
export function submitOrShowConsentPopup({ onSubmit, flowId }: FlowSubmission): void {
  const flow = AuthenticationSelectors.getFlow(store.getState(), flowId);
  if (!flow) return;
  const submit = () => dispatch(AuthenticationActions.submit({ onSubmit, flowId }));
  if (flow.config.withConsent) showConsentPopup({ onSubmit: submit });
  else submit();
}
