import { ConsentManager } from '#/analytics/ConsentManager';
import type { Action } from '#/base/createAction';
import { DeviceInfo } from '#/base/DeviceInfo';
import { lateImports } from '#/base/lateImports';
import { repeatRequest } from '#/base/repeatRequest';
import { AppSelectors } from '#/base/state/app/selectors';
import type { AppThunk } from '#/base/store';
import { ContentActions } from '#/content/actions';
import { dispatchFetchMenu } from '#/flows/dispatchFetch';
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

/** A failure would leave the app in two languages. */
async function requestTranslations(): Promise<Action> {
  try {
    const bundle = await repeatRequest(async () => {
      const response = await LanguageApi.getTranslations();
      if (response && getSelectedTranslations(response)) return response;
      throw new Error('The response has no labels for its selected locale');
    });
    return LanguageActions.fetchTranslationsSuccess(bundle);
  } catch (error) {
    return LanguageActions.fetchTranslationsFailure(error);
  }
}

/** Fetches the translations of the selected language; never rejects. */
const fetchTranslations = (): AppThunk<Promise<Action>> => async dispatch => {
  newestFetch += 1;
  const fetch = newestFetch;
  dispatch(LanguageActions.fetchTranslationsRequest());
  const outcome = await requestTranslations();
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
