import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { LoginEvents, SignupEvents } from '#/analytics/events';
import { lateImports } from '#/base/lateImports';
import { isUserChanged } from '#/base/logging/errors';
import { dispatch, store } from '#/base/store';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationProviderNames } from '#/realm/vocabulary';
import { AuthenticationManager } from './AuthenticationManager';
import { AuthenticationActions } from './authentication/actions';
import { AuthenticationApi } from './authentication/api';
import { AuthenticationSelectors } from './authentication/selectors';
import { AuthenticationThunks } from './authentication/thunks';
import { onLoginSuccess } from './onLoginSuccess';
import { LocalFirebaseProviderOptions } from './providers/providerOptions';
import { requestSignIn } from './requestSignIn';
import { loginAsGuest } from './signIn';
import type { AuthenticationProvider, SessionTokens } from './types';
import { AuthenticationFieldNameEnum as FieldName, type FlowId } from './vocabulary';

/** Creates an account from a flow's form values. */
export async function register(
  flowId: FlowId,
  _provider?: AuthenticationProvider,
  onConfirm?: () => void,
): Promise<void> {
  const flow = AuthenticationSelectors.getFlow(store.getState(), flowId);
  if (!flow) throw new Error('invalidFlow');
  if (!flow.provider?.name) throw new Error('invalidProviderName');
  try {
    AnalyticsManager.track(SignupEvents.FORM_SUBMITTED, { flow: flowId });
    const { isGuest } = await AuthenticationManager.getState();
    const tokens = await requestSignIn(() =>
      dispatch(AuthenticationThunks.authenticateWithFlow(flowId, { isGuest })),
    );
    if (!tokens) throw new Error(`registrationFailed:${flowId}`);
    onRegisterSuccess(flowId, tokens, onConfirm);
  } catch (error) {
    reportRegistrationError(flowId, error);
  }
}

/** Signs the new account in, unless the realm requires confirmation first. */
export function onRegisterSuccess(
  flowId: FlowId,
  tokens: SessionTokens,
  onConfirm?: () => void,
): void {
  const flow = AuthenticationSelectors.getFlow(store.getState(), flowId);
  if (!flow) throw new Error('Flow must be defined');
  if (!flow.config) throw new Error('Config must be defined');
  AnalyticsManager.track(SignupEvents.SIGNUP_COMPLETED, { flow: flowId });
  // The form keeps its values between visits, and the next one may be another person's.
  dispatch(AuthenticationActions.deleteFlow({ flowId }));

  if (DependencyManager.getRealmData()?.settings.requiresConfirmation) {
    onConfirm?.();
    // `loginAsGuest` logs its final failure, and the user can't act on it.
    if (SupportedFeatures.dynamic.enableGuests) {
      loginAsGuest(0, { shouldFetchMenu: false }).catch(() => undefined);
    }
    return;
  }
  onLoginSuccess({
    tokens,
    config: flow.config,
    shouldInit: true,
    shouldShowSplashOverlay: true,
  }).catch(error => reportRegistrationError(flowId, error));
}

function reportRegistrationError(flowId: FlowId, error: unknown): void {
  if (isUserChanged(error)) return;
  const text = lateImports.alerts.callErrorAlert(error, 'register');
  AnalyticsManager.track(SignupEvents.FORM_ERROR, { type: 'register', flow: flowId, error: text });
}

/** Requests a password reset for the email address in the flow's form. */
export async function resetPassword(flowId: FlowId, onDone?: () => void): Promise<void> {
  const state = store.getState();
  const id = AuthenticationSelectors.getFieldValue(state, flowId, FieldName.EMAIL);
  const name = AuthenticationSelectors.getFlowProviderName(state, flowId);
  const provider =
    name === LocalFirebaseProviderOptions.FIREBASE_ID ? AuthenticationProviderNames.FIREBASE : name;
  try {
    AnalyticsManager.track(LoginEvents.FORGOTTEN_PASSWORD_SUBMITTED, { provider });
    if (typeof id !== 'string' || !provider) throw new Error('resetPassword:invalidRequestBody');
    await AuthenticationApi.resetPassword({ id, provider });
    onDone?.();
  } catch (error) {
    lateImports.alerts.callErrorAlert(error, 'resetPassword');
    AnalyticsManager.track(LoginEvents.FORGOTTEN_PASSWORD_ERROR, { error });
  }
}
