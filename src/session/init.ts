import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { lateImports } from '#/base/lateImports';
import { isRealmNoLongerSupported, NETWORK_REQUEST_FAILED } from '#/base/logging/errors';
import { LoggerService } from '#/base/logging/LoggerService';
import { StorageKeys } from '#/base/StorageKeys';
import { AppActions } from '#/base/state/app/actions';
import { dispatch } from '#/base/store';
import { InitActions } from '#/flows/init/InitActions';
import type { InitResponse } from '#/flows/init/types';
import { MenuTargetPlatform } from '#/flows/menu/types';
import { LanguageActions } from '#/labels/language/actions';
import { DependencyManager } from '#/realm/DependencyManager';
import type { RequestError } from '#/realm/http/types';
import type { RealmDataRaw } from '#/realm/types';
import { AuthenticationManager } from './AuthenticationManager';
import { decodeUser } from './decode';
import { deviceStore } from './deviceStore';
import { isRefusedGuest } from './exchangeTokens';
import { isProfileLocked, offersProfiles, saveProfileLock } from './profileLock';

export interface InitOptions {
  shouldUpdateLanguageAlignment?: boolean;
  shouldShowUserProfilesSelector?: boolean;
}

const PREFERENCE_KEYS = [
  'audioLanguage',
  'autoAdvance',
  'enableEnhancedLogging',
  'hideSpoilers',
  'language',
  'newsletterSubscription',
  'notificationEmail',
  'notificationLive',
  'notificationPush',
  'parentalLocked',
  'parentalPin',
  'personalizedAd',
  'pluginAccessTokens',
  'preferredMeasurementUnit',
  'subTitleLanguage',
  'subtitlePreferenceMode',
  'subtitlePreferenceMap',
  'videoMobileData',
  'videoOverlayToken',
  'videoSocial',
  'videoBackgroundAutoPlay',
];

function buildQuery(): string {
  return new URLSearchParams([
    ['countEvents', 'LIVE'],
    ['lk', 'language'],
    ...PREFERENCE_KEYS.map(key => ['pk', key]),
    ['menuTargetPlatform', MenuTargetPlatform.MOBILE],
  ]).toString();
}

/** Loads the start-up data and updates the session's tokens; never rejects. */
export async function init(options: InitOptions): Promise<void> {
  try {
    await AuthenticationManager.restoreSession();
    const response = await dispatch(
      InitActions.init({
        menuTargetPlatform: MenuTargetPlatform.MOBILE,
        queryParams: buildQuery(),
        shouldUpdateLanguageAlignment: options.shouldUpdateLanguageAlignment,
      }),
    );
    await applyResponse(response, options);
    dispatch(AppActions.update({ lastInitFetchedAt: Date.now() }));
  } catch (error) {
    await promptForProfile({}, options);
    dispatch(AppActions.update({ lastInitFetchedAt: null }));
    reportFailure(error);
  }
}

async function applyResponse(response: InitResponse, options: InitOptions): Promise<void> {
  const { analyticsEvents, labels, preferences, settings } = response;
  await AnalyticsManager.determineUserType();
  if (preferences?.enableEnhancedLogging) {
    await deviceStore().set(
      StorageKeys.ENHANCED_LOGGING_TIMESTAMP,
      String(preferences.enableEnhancedLogging),
    );
  }
  await publishUser(response);
  AnalyticsManager.globalEvents = analyticsEvents?.items;
  if (settings) await updateRealm(settings);
  if (options.shouldUpdateLanguageAlignment && labels) {
    dispatch(LanguageActions.fetchTranslationsSuccess(labels));
    await dispatch(
      LanguageActions.updateAppLanguage({ locale: labels.selected_locale, shouldFetchMenu: true }),
    );
  }
  lateImports.setDefaultNavigationOptions(DependencyManager.getRealmData()?.theme);
  await promptForProfile(response, options);
}

/**
 * An unreadable document leaves the previous realm in place. One without languages keeps the previous
 * ones: the service already acts on the rest of it, such as whether guests are allowed.
 */
async function updateRealm(settings: RealmDataRaw): Promise<void> {
  const service = DependencyManager.getInstance()?.realmService;
  try {
    const languages = settings.realmLanguages ?? service?.data?.languages;
    await service?.processRawData({ ...settings, realmLanguages: languages ?? [] });
  } catch (payload) {
    LoggerService.logError({ message: 'Session:updateRealm', payload });
  }
}

/** Without a profile list, a fault of the API must not open an adult's profile for anyone. */
async function hasProfileChoice({ settings, userProfiles }: InitResponse): Promise<boolean> {
  if (settings && !offersProfiles(settings.profileConfiguration?.status)) {
    // No profile list follows that would lift an earlier lock.
    void saveProfileLock();
    return false;
  }
  const profiles = userProfiles?.items;
  if (settings && profiles) return profiles.length > 1;
  // Somebody may be choosing while the connection returns.
  return lateImports.NavigationState.getShouldShowUserProfileSelect() || isProfileLocked();
}

async function promptForProfile(
  response: InitResponse,
  { shouldShowUserProfilesSelector = false }: InitOptions,
): Promise<void> {
  const hasChoice = await hasProfileChoice(response);
  lateImports.NavigationState.setShouldShowUserProfileSelect(
    shouldShowUserProfilesSelector && hasChoice,
  );
}

/** The request has stored its new tokens, unless the user changed meanwhile. */
async function publishUser(response: InitResponse): Promise<void> {
  const token = response.authentication?.authorisationToken;
  if (!token) return;
  const user = decodeUser(token);
  if (isRefusedGuest(response)) await AnalyticsManager.setUser(user);
  else {
    const { decodedAuthToken } = await AuthenticationManager.getTokens();
    if (decodedAuthToken?.sub === user.sub) await AuthenticationManager.publishStoredTokens();
  }
}

/** The app continues with its stored data; network errors show no alert. */
function reportFailure(error: unknown): void {
  if (isRealmNoLongerSupported(error)) {
    lateImports.NavigationState.setShouldShowAppNotSupported(true);
  } else if ((error as Partial<RequestError>).response?.message !== NETWORK_REQUEST_FAILED) {
    lateImports.alerts.callErrorAlert(error, 'init');
  }
}
