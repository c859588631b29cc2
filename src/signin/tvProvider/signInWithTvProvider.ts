import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { buildDeviceMetadata } from '#/analytics/buildDeviceMetadata';
import { LoginEvents } from '#/analytics/events';
import { getAnalyticsErrorType } from '#/base/logging/errors';
import { AppActions } from '#/base/state/app/actions';
import { dispatch, store } from '#/base/store';
import { callErrorAlert } from '#/components/alerts/alerts';
import { getErrorLabel } from '#/labels/getErrorLabel';
import { asTexts } from '#/lib/untrusted';
import { AccountActions } from '#/profiles/account/actions';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { AdobeActions } from '#/session/adobe/actions';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import type { AuthenticationProvider, SessionTokens } from '#/session/types';
import { leaveProviderPrompt } from './leaveProviderPrompt';

async function storeTokens(tokens: SessionTokens | undefined): Promise<void> {
  const { authorisationToken, refreshToken } = tokens ?? {};
  if (!authorisationToken || !refreshToken) {
    throw new Error('authentication was not successful. Tokens are missing');
  }
  // `updateTokens` never rejects, so read the pair back.
  await AuthenticationManager.updateTokens({ authorisationToken, refreshToken });
  const stored = await AuthenticationManager.getTokens();
  if (stored.authorisationToken !== authorisationToken || stored.refreshToken !== refreshToken) {
    throw new Error('tokensNotStored');
  }
}

/**
 * Exchanges a completed TV provider sign-in for a token pair and restarts the app with it. Alerts
 * and returns false on failure.
 */
export async function signInWithTvProvider(
  provider: AuthenticationProvider,
  mvpd: string,
): Promise<boolean> {
  const analyticsData = { provider: provider.name, mvpd, ...buildDeviceMetadata() };
  // The new tokens may be for the main profile, and a provider's password isn't the PIN.
  const shouldShowUserProfilesSelector = AuthenticationSelectors.getIsChildUser(store.getState());
  try {
    await storeTokens(await dispatch(AdobeActions.loginWithAdobeDcr(true, provider, mvpd)));
  } catch (error) {
    const [accountId = ''] = asTexts(Object(error).messages);
    callErrorAlert(error, 'adobe', { accountId });
    AnalyticsManager.track(LoginEvents.ERROR, {
      ...analyticsData,
      errorType: getAnalyticsErrorType(error),
      errorLabel: getErrorLabel(error, 'adobe'),
    });
    return false;
  }
  await dispatch(AppActions.reinit({ shouldShowUserProfilesSelector }));
  dispatch(AccountActions.fetchAccountInformationRequest());
  leaveProviderPrompt();
  AnalyticsManager.track(LoginEvents.SUCCESS, analyticsData);
  return true;
}
