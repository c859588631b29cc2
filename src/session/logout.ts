import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { DynamicModules } from '#/analytics/DynamicModules';
import { lateImports } from '#/base/lateImports';
import { LoggerService } from '#/base/logging/LoggerService';
import { AppActions } from '#/base/state/app/actions';
import { dispatch, store } from '#/base/store';
import { LanguageActions } from '#/labels/language/actions';
import { VideoActions } from '#/player/video/actions';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { ThemeSetupManager } from '#/realm/theme/ThemeSetupManager';
import { AuthenticationManager } from './AuthenticationManager';
import { AuthenticationActions } from './authentication/actions';
import { AuthenticationSelectors } from './authentication/selectors';
import { loginAsGuest } from './signIn';
import { AppleRevokeListener } from './social/AppleRevokeListener';

let running: Promise<void> | undefined;

/**
 * Signs out, then signs in as a new guest if the realm allows it; never rejects. Several requests
 * can detect an expired session at once, so concurrent calls share one run. Otherwise each would
 * sign out the guest that the previous one created.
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

/** A failing step (most fail offline) must not stop the remaining clean-up. */
async function attempt(step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (payload) {
    LoggerService.logError({ message: 'Authentication: Logout error', payload });
  }
}

/** `purgeSagas` clears what is kept outside the store. */
const STEPS: (() => unknown)[] = [
  // The player reports its last position, which takes the tokens.
  () => dispatch(VideoActions.resetCurrentVideo()),
  () => lateImports.overlays.dismissUserOverlays(),
  clearSignInForms,
  // Purges the store, too. Open screens then request their data again, which must not use the old
  // tokens: expired ones would trigger another logout.
  () => AuthenticationManager.updateTokens({}),
  clearPrompts,
  () => AppleRevokeListener.removeListener(),
  () => DynamicModules.facebook().LoginManager?.logOut(),
  () => dispatch(LanguageActions.initialiseDefaultLanguage({ shouldFetchTranslations: true })),
  revokeGoogleAccess,
  resetTheme,
  refreshRealm,
  () => (SupportedFeatures.dynamic.enableGuests ? loginAsGuest() : undefined),
];

/** The next user must not inherit a pending link or prompt. */
function clearPrompts(): void {
  const { NavigationState } = lateImports;
  NavigationState.resetAppStartCb();
  NavigationState.setShouldShowAdobeProviderPrompt(false);
  NavigationState.setShouldShowUserProfileInit(false);
  NavigationState.setShouldShowUserProfileSelect(false);
}

/** Forms survive a purge, and hold user input: names, addresses, passwords. */
function clearSignInForms(): void {
  for (const flow of Object.values(AuthenticationSelectors.getState(store.getState()).flows)) {
    dispatch(AuthenticationActions.deleteFlow({ flowId: flow.flowId }));
  }
  dispatch(AuthenticationActions.updateConsentValues([]));
}

/** Revoking fails if access was never granted, which isn't worth reporting. */
async function revokeGoogleAccess(): Promise<void> {
  await DynamicModules.google()
    ?.GoogleSignin.revokeAccess()
    .catch(() => undefined);
}

async function resetTheme(): Promise<void> {
  if (SupportedFeatures.static.enableThemeSetup) await ThemeSetupManager.setup(lateImports.images);
}

/** A child profile may have had different realm settings than the next user will. */
async function refreshRealm(): Promise<void> {
  if (!SupportedFeatures.dynamic.enableUserProfilesWithKids) return;
  const realm = await DependencyManager.getInstance()?.realmService.fetch();
  lateImports.setDefaultNavigationOptions(realm?.theme);
}
