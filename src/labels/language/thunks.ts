import { ConsentManager } from '#/analytics/ConsentManager';
import type { Action } from '#/base/createAction';
import { DeviceInfo } from '#/base/DeviceInfo';
import { lateImports } from '#/base/lateImports';
import { AppSelectors } from '#/base/state/app/selectors';
import type { AppThunk } from '#/base/store';
import { ContentActions } from '#/content/actions';
import { dispatchFetchMenu } from '#/flows/dispatchFetch';
import { AccountActions } from '#/profiles/account/actions';
import { AuthenticationActions } from '#/session/authentication/actions';
import {
  formatRealmLanguageToLocale,
  getDefaultRealmLanguage,
  isSupportedLocale,
} from '../realmLanguages';
import { LanguageActions } from './actions';
import { LanguageApi } from './api';
import { getSelectedTexts } from './getSelectedTexts';
import { LanguageSelectors } from './selectors';
import type { LanguageSwitch, LanguageSwitchOptions } from './types';

let newestFetch = 0;

async function requestTranslations(): Promise<Action> {
  try {
    const bundle = await LanguageApi.getTranslations();
    if (bundle && getSelectedTexts(bundle)) return LanguageActions.fetchTranslationsSuccess(bundle);
    throw new Error('The label answer holds no texts of its selected locale');
  } catch (error) {
    return LanguageActions.fetchTranslationsFailure(error);
  }
}

/** Fetches the texts of the selected language; never rejects. */
const fetchTranslations = (): AppThunk<Promise<Action>> => async dispatch => {
  newestFetch += 1;
  const fetch = newestFetch;
  dispatch(LanguageActions.fetchTranslationsRequest());
  const outcome = await requestTranslations();
  // After two quick switches the texts of the first may arrive last.
  if (fetch === newestFetch) dispatch(outcome);
  return outcome;
};

/**
 * Switches the application to a locale: what was fetched in the old language goes, and the screens
 * are built anew behind the splash once texts and menus have arrived.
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
    // Without a locale the one in effect stays.
    const language = LanguageSelectors.getLanguage(getState());
    dispatch(ContentActions.empty());
    dispatch(AuthenticationActions.deleteConsentLabels());
    await ConsentManager.setLocale(language);

    const texts = shouldFetchTranslations ? dispatch(fetchTranslations()) : undefined;
    const menus = shouldFetchMenu ? dispatchFetchMenu(true) : undefined;
    if (shouldUpdatePreferences) {
      dispatch(AccountActions.updateUserPreferencesRequest({ language }));
    }
    const fetches = await Promise.all([texts, menus]);

    // The splash goes when the screens are built anew, which only a fetch brings about.
    const isBuiltAnew = fetches.some(Boolean);
    if (wasIdle && !isBuiltAnew) lateImports.overlays.hideSplashOverlay();
  };

/** Takes the device's language when the realm offers it, else the realm's first one. */
const initialiseDefaultLanguage =
  (options: LanguageSwitchOptions = {}): AppThunk<Promise<void>> =>
  async dispatch => {
    const language = isSupportedLocale(DeviceInfo.deviceLocale) ?? getDefaultRealmLanguage();
    const locale = language && formatRealmLanguageToLocale(language);
    await dispatch(updateAppLanguage({ ...options, locale }));
  };

export const LanguageThunks = { fetchTranslations, initialiseDefaultLanguage, updateAppLanguage };
