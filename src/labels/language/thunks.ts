import { ConsentManager } from '#/analytics/ConsentManager';
import type { Action } from '#/base/createAction';
import { DeviceInfo } from '#/base/DeviceInfo';
import { lateImports } from '#/base/lateImports';
import { isRefused } from '#/base/logging/errors';
import { AppSelectors } from '#/base/state/app/selectors';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import type { AppThunk } from '#/base/store';
import { ContentActions } from '#/content/actions';
import { dispatchFetchMenu } from '#/flows/dispatchFetch';
import { sleep } from '#/lib/sleep';
import { AccountActions } from '#/profiles/account/actions';
import { AuthenticationActions } from '#/session/authentication/actions';
import { loadDateLocale } from '../dates/dateLibrary';
import {
  formatRealmLanguageToLocale,
  getDefaultRealmLanguage,
  isSupportedLocale,
} from '../realmLanguages';
import { LanguageActions } from './actions';
import { LanguageApi } from './api';
import { getSelectedTranslations } from './getSelectedTranslations';
import { LanguageSelectors } from './selectors';
import type { LanguageSwitch, LanguageSwitchOptions } from './types';

let newestFetch = 0;

/** Before each repeat of a failed request, in milliseconds. */
const PAUSES = [500, 2000];

/** The splash covers the app meanwhile, so a request that timed out isn't repeated. */
const MAX_WAIT = 5000;

/** A failure would leave the app in two languages, so a request is repeated unless it can't help. */
async function requestTranslations(isOffline: () => boolean, repeats = 0): Promise<Action> {
  const startedAt = Date.now();
  try {
    const bundle = await LanguageApi.getTranslations();
    if (bundle && getSelectedTranslations(bundle))
      return LanguageActions.fetchTranslationsSuccess(bundle);
    throw new Error('The response has no labels for its selected locale');
  } catch (error) {
    const pause = PAUSES[repeats];
    const hasTimedOut = Date.now() - startedAt > MAX_WAIT;
    if (pause === undefined || hasTimedOut || isRefused(error) || isOffline())
      return LanguageActions.fetchTranslationsFailure(error);
    await sleep(pause);
    return requestTranslations(isOffline, repeats + 1);
  }
}

/** Fetches the translations of the selected language; never rejects. */
const fetchTranslations = (): AppThunk<Promise<Action>> => async (dispatch, getState) => {
  newestFetch += 1;
  const fetch = newestFetch;
  dispatch(LanguageActions.fetchTranslationsRequest());
  const outcome = await requestTranslations(() => ConnectionStateSelector.getIsOffline(getState()));
  // After two quick language changes, the first response may arrive last.
  if (fetch === newestFetch) dispatch(outcome);
  return outcome;
};

/**
 * Switches the app to a locale: clears data fetched in the old language, and rebuilds the screens
 * behind the splash once translations and menus have loaded.
 */
const updateAppLanguage =
  ({
    locale,
    shouldFetchMenu,
    shouldFetchTranslations,
    shouldUpdatePreferences,
  }: LanguageSwitch): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const wasIdle = !AppSelectors.getIsAppLoading(getState());
    await lateImports.overlays.showSplashScreen({ animateIn: true, animateOut: true });
    dispatch(LanguageActions.setAppLocale({ locale }));
    // Without a locale, the current one is kept.
    const language = LanguageSelectors.getLanguage(getState());
    dispatch(ContentActions.empty());
    dispatch(AuthenticationActions.deleteConsentLabels());
    await Promise.all([ConsentManager.setLocale(language), loadDateLocale(language)]);

    const texts = shouldFetchTranslations ? dispatch(fetchTranslations()) : undefined;
    const menus = shouldFetchMenu ? dispatchFetchMenu(true) : undefined;
    if (shouldUpdatePreferences) {
      dispatch(AccountActions.updateUserPreferencesRequest({ language }));
    }
    const fetches = await Promise.all([texts, menus]);

    // Rebuilding the screens hides the splash, but only a fetch triggers a rebuild.
    const isRebuilt = fetches.some(Boolean);
    if (wasIdle && !isRebuilt) lateImports.overlays.hideSplashOverlay();
  };

/** Uses the device language if the realm supports it, otherwise the realm's first language. */
const initialiseDefaultLanguage =
  (options: LanguageSwitchOptions = {}): AppThunk<Promise<void>> =>
  async dispatch => {
    const language = isSupportedLocale(DeviceInfo.deviceLocale) ?? getDefaultRealmLanguage();
    const locale = language && formatRealmLanguageToLocale(language);
    await dispatch(updateAppLanguage({ ...options, locale }));
  };

export const LanguageThunks = { fetchTranslations, initialiseDefaultLanguage, updateAppLanguage };
