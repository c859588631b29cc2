import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { BatchdotcomService } from '#/analytics/BatchdotcomService';
import { DynamicModules } from '#/analytics/DynamicModules';
import { LiveRampAtsManager } from '#/analytics/LiveRampAtsManager';
import { lateImports } from '#/base/lateImports';
import { LoggerService } from '#/base/logging/LoggerService';
import { StorageKeys } from '#/base/StorageKeys';
import { AppActions } from '#/base/state/app/actions';
import { dispatch, store } from '#/base/store';
import { LanguageActions } from '#/labels/language/actions';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { ThemeSetupManager } from '#/realm/theme/ThemeSetupManager';
import { AuthenticationManager } from './AuthenticationManager';
import { AdobeActions } from './adobe/actions';
import { AuthenticationActions } from './authentication/actions';
import { AuthenticationSelectors } from './authentication/selectors';
import { deviceStore } from './deviceStore';
import { clearMissingInformationData } from './missingInformation';
import { loginAsGuest } from './signIn';
import { AppleRevokeListener } from './social/AppleRevokeListener';

let running: Promise<void> | undefined;

/**
 * Takes the device back to signed out, or to a new guest; never fails. Several requests can find at
 * once that a session is over: it ends once, or each would throw out the guest of the one before.
 */
export async function logout(event?: string): Promise<void> {
  if (event) await attempt(() => AnalyticsManager.track(event));
  running ??= signOut().finally(() => {
    running = undefined;
  });
  return running;
}

async function signOut(): Promise<void> {
  await attempt(() => lateImports.overlays.showSplashScreen({ animateIn: true, animateOut: true }));
  dispatch(AppActions.update({ isLoggingOut: true }));
  for (const step of STEPS) await attempt(step);
  dispatch(AppActions.update({ isLoggingOut: false }));
}

/** One step that fails, as most do without a connection, must not keep what the next would remove. */
async function attempt(step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (payload) {
    LoggerService.logError({ message: 'Authentication: Logout error', payload });
  }
}

const STEPS: (() => unknown)[] = [
  () => dispatch(AppActions.purge()),
  clearSignInForms,
  // Before anything is sent: an expired pair would only end the session once more.
  () => AuthenticationManager.updateTokens({}),
  () => dispatch(AdobeActions.clearAdobeDcrClientData()),
  clearMissingInformationData,
  () => LiveRampAtsManager.forgetEnvelope(),
  () => lateImports.NavigationState.resetAppStartCb(),
  () => AppleRevokeListener.removeListener(),
  () => DynamicModules.facebook().LoginManager?.logOut(),
  () => dispatch(LanguageActions.initialiseDefaultLanguage({ shouldFetchTranslations: true })),
  revokeGoogleAccess,
  resetTheme,
  clearProfiles,
  refreshRealm,
  () => (SupportedFeatures.dynamic.enableGuests ? loginAsGuest() : undefined),
  endEngagement,
];

/** Forms outlive a purge, and with them what the user typed: names, addresses, passwords. */
function clearSignInForms(): void {
  for (const flow of Object.values(AuthenticationSelectors.getState(store.getState()).flows)) {
    dispatch(AuthenticationActions.deleteFlow({ flowId: flow.flowId }));
  }
  dispatch(AuthenticationActions.updateConsentValues([]));
}

/** Access that was never given can't be revoked; there is nothing to report then. */
async function revokeGoogleAccess(): Promise<void> {
  await DynamicModules.google()
    ?.GoogleSignin.revokeAccess()
    .catch(() => undefined);
}

async function resetTheme(): Promise<void> {
  if (SupportedFeatures.static.enableThemeSetup) await ThemeSetupManager.setup(lateImports.images);
}

function clearProfiles(): void {
  if (SupportedFeatures.dynamic.enableUserProfiles) dispatch(UserProfileActions.clearState());
}

/** A child's profile may have seen another realm than the next user will. */
async function refreshRealm(): Promise<void> {
  if (!SupportedFeatures.dynamic.enableUserProfilesWithKids) return;
  const realm = await DependencyManager.getInstance()?.realmService.fetch();
  lateImports.setDefaultNavigationOptions(realm?.theme);
}

async function endEngagement(): Promise<void> {
  if (!SupportedFeatures.dynamic.enableBatchdotcom) return;
  try {
    await deviceStore().remove(StorageKeys.LAST_APP_ENGAGEMENT_DATE);
    BatchdotcomService.unidentify();
  } catch (payload) {
    LoggerService.logError({ message: 'Batchdotcom: Cleanup failed on logout', payload });
  }
}

/** Replaces the authorisation token alone, as after a change that the token tells of. */
export function updateAuthorisationToken(authorisationToken: string | undefined): void {
  if (!authorisationToken) return;
  replaceAuthorisationToken(authorisationToken).catch(payload =>
    LoggerService.logError({ message: 'Authentication: Token replacement error', payload }),
  );
}

/** The device's refresh token is the newest: a refresh of the pair never reaches the store. */
async function replaceAuthorisationToken(authorisationToken: string): Promise<void> {
  const stored = await AuthenticationManager.getTokens();
  const { refreshToken } = AuthenticationSelectors.getTokens(store.getState());
  await AuthenticationManager.updateTokens({
    authorisationToken,
    refreshToken: stored.refreshToken || refreshToken,
  });
}
