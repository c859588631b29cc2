import { DeviceInfo } from '#/base/DeviceInfo';
import { isIos } from '#/base/deviceType';
import { store } from '#/base/store';
import { LanguageSelectors } from '#/labels/language/selectors';
import { AppScreenState } from '#/navigation/AppScreenState';
import { NavigationState } from '#/navigation/NavigationState';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { isLaterVersion } from './isLaterVersion';

/**
 * Derives the screen state from the store, the session and the realm. The first matching condition
 * wins.
 */
export async function getAppScreenState(areAuthProvidersFetched: boolean): Promise<AppScreenState> {
  const state = store.getState();
  const realm = DependencyManager.getRealmData();
  const { isLoggedIn, isGuest } = await AuthenticationManager.getState();
  const { enableGuests } = SupportedFeatures.dynamic;
  const { app } = state.data;

  if (app.showSplashRoot) return AppScreenState.SPLASH_ROOT;
  if (state.theme.setupInProgress) return AppScreenState.THEME_SETUP;
  if (app.isReloading || state.menu.isBottomMenuLoading || app.dependencyManagerIsLoading) {
    return AppScreenState.SPLASH_ROOT;
  }
  if (!areAuthProvidersFetched && !isLoggedIn && !enableGuests) return AppScreenState.OFFLINE;
  if (LanguageSelectors.getState(state).isFetching) return AppScreenState.SPLASH_ROOT;
  if (NavigationState.getShouldShowAppNotSupported()) return AppScreenState.SPLASH_ROOT;

  const { supportedVersion } = realm?.appSettings[isIos ? 'ios' : 'android'] ?? {};
  if (isLaterVersion(supportedVersion, DeviceInfo.appVersion)) return AppScreenState.UPGRADE;

  if (app.isLoggingIn || app.isLoggingOut) return AppScreenState.SPLASH_ROOT;
  if (enableGuests && isGuest) return AppScreenState.GUEST;
  if (!enableGuests && (!isLoggedIn || isGuest)) return AppScreenState.LOGIN;
  if (NavigationState.getShouldShowAdobeProviderPrompt()) {
    return AppScreenState.ADOBE_PROVIDER_PROMPT;
  }
  if (NavigationState.getShouldShowUserProfileInit()) return AppScreenState.USER_PROFILE_INIT;
  if (NavigationState.getShouldShowUserProfileSelect()) return AppScreenState.USER_PROFILE_SELECT;
  return AppScreenState.APP;
}
