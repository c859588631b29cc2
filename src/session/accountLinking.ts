import { lateImports } from '#/base/lateImports';
import { isUserChanged } from '#/base/logging/errors';
import { LoggerService } from '#/base/logging/LoggerService';
import { dispatch, store } from '#/base/store';
import { Screens } from '#/navigation/Screens';
import { AuthenticationManager } from './AuthenticationManager';
import { AuthenticationApi } from './authentication/api';
import { AuthenticationSelectors } from './authentication/selectors';
import { AuthenticationThunks } from './authentication/thunks';
import { showConsentPopup } from './consentPopup';
import { isKnownAccount } from './knownAccounts';
import { getInitialProviderScreen, navigateInAuthFlow } from './navigation';
import { onLoginSuccess } from './onLoginSuccess';
import { requestTokens } from './requestSignIn';
import { reportLoginError, requireTokens, trackLoginSuccess } from './signInOutcome';
import type { AccountLink, SessionTokens } from './types';

const CONTEXT = 'socialAuthentication';
const PUSH_PERMISSION_DELAY = 2500;

/** Signs in with a social account, or first offers to link it to an existing account. */
export async function loginOrNavigateToLinking(
  componentId: string,
  accountLink: AccountLink,
): Promise<void> {
  try {
    const { flowId, socialPayload } = accountLink;
    const config = AuthenticationSelectors.getFlowConfig(store.getState(), flowId);
    if (config?.withAccountLinking && !(await isKnownAccount(socialPayload.userId))) {
      const passProps = { accountLink };
      lateImports.navigate.navigate({ componentId, screen: Screens.ACCOUNT_LINKING, passProps });
      return;
    }
    await loginAndLink(accountLink, false, componentId);
    setTimeout(requestPushPermission, PUSH_PERMISSION_DELAY);
  } catch (error) {
    logSkippedLink(error);
  }
}

function requestPushPermission(): void {
  const { PushNotificationManager } = lateImports;
  PushNotificationManager.checkAndRequestPermission().catch(logSkippedLink);
  PushNotificationManager.checkAndRequestPermissionBraze().catch(logSkippedLink);
}

function logSkippedLink(error: unknown): void {
  const reason = error instanceof Error ? error.message : '';
  LoggerService.logError({ message: `SocialLogin:SkipLink: ${reason}`, payload: error });
}

/**
 * Signs in with a social account; `withCredentials` links it to the account entered in the form.
 */
export async function loginAndLink(
  accountLink: AccountLink,
  withCredentials: boolean,
  componentId: string,
): Promise<void> {
  const { flowId, provider, socialPayload } = accountLink;
  const fields = { provider: provider.name, flowId };
  const config = AuthenticationSelectors.getFlowConfig(store.getState(), flowId);
  let isPastCredentials = false;
  try {
    const linked = withCredentials ? await signInToLink(accountLink) : undefined;
    isPastCredentials = true;

    const { isGuest } = await AuthenticationManager.getState();
    const token = linked?.authorisationToken ?? undefined;
    const tokens = await requestTokens(`loginAndLink:authenticateWithFlow:${flowId}`, () =>
      dispatch(
        AuthenticationThunks.authenticateWithFlow(flowId, { isGuest, socialPayload, token }),
      ),
    );
    const complete = async () => {
      await onLoginSuccess({
        tokens: { ...tokens, linkedAccounts: linked?.linkedAccounts ?? tokens.linkedAccounts },
        accountIdentifier: socialPayload.userId,
        config,
        shouldInit: true,
        shouldShowSplashOverlay: true,
      });
      trackLoginSuccess(fields);
    };
    if (config?.withConsent) await completeWithConsent(tokens, complete);
    else await complete();
  } catch (error) {
    reportLoginError(error, CONTEXT, fields);
    if (isPastCredentials && !isUserChanged(error)) {
      navigateInAuthFlow({ componentId, ...getInitialProviderScreen(), type: 'replace' });
    }
  }
}

/** Authenticates the account to link to with the email and password from the flow's form. */
async function signInToLink({ flowId }: AccountLink): Promise<SessionTokens> {
  const credentials = AuthenticationSelectors.getIdLoginRequestParams(store.getState(), flowId);
  const response = await AuthenticationApi.login(credentials, { useAuth: true });
  return requireTokens(response, `loginAndLink:login:${flowId}`);
}

/**
 * A new account must answer the consent prompt. Nothing is stored until then, so closing the pop-up
 * leaves the session unchanged.
 */
async function completeWithConsent(
  { authorisationToken }: SessionTokens,
  complete: () => Promise<void>,
): Promise<void> {
  const token = authorisationToken ?? '';
  const answers = (await AuthenticationApi.getConsentPromptAnswers(token))?.answers ?? [];
  const isAnswered = answers.every(
    ({ answer, consentField }) => answer && (!consentField.required || answer === 'true'),
  );
  if (isAnswered) {
    await complete();
    return;
  }
  showConsentPopup({
    fields: answers.map(({ consentField }) => consentField),
    onSubmit: async submitted => {
      try {
        await AuthenticationApi.updateConsentPromptAnswers(submitted, token);
        await complete();
      } catch (error) {
        lateImports.alerts.callErrorAlert(error, CONTEXT);
      }
    },
  });
}
