import { createAction } from '#/base/createAction';
import { lateImports } from '#/base/lateImports';
import type { LabelBundle, LanguageSwitch, LanguageSwitchOptions } from './types';

export const LanguageActionTypes = {
  FETCH_TRANSLATIONS_REQUEST: '[Language] FETCH_TRANSLATIONS_REQUEST',
  FETCH_TRANSLATIONS_SUCCESS: '[Language] FETCH_TRANSLATIONS_SUCCESS',
  FETCH_TRANSLATIONS_FAILURE: '[Language] FETCH_TRANSLATIONS_FAILURE',
  SET_APP_LOCALE: '[Language] SET_APP_LOCALE',
} as const;

/** Dispatched whenever the consent pop-up opens; the language reducer ignores both actions. */
export const GET_TRANSLATIONS = 'language/GET_TRANSLATIONS';
export const GET_TRANSLATIONS_FULFILLED = 'language/GET_TRANSLATIONS_FULFILLED';

export const LanguageActions = {
  fetchTranslationsRequest: () => createAction(LanguageActionTypes.FETCH_TRANSLATIONS_REQUEST),
  fetchTranslationsSuccess: (bundle: LabelBundle) =>
    createAction(LanguageActionTypes.FETCH_TRANSLATIONS_SUCCESS, bundle),
  fetchTranslationsFailure: (error: unknown) =>
    createAction(LanguageActionTypes.FETCH_TRANSLATIONS_FAILURE, error),
  setAppLocale: (payload: { locale?: string }) =>
    createAction(LanguageActionTypes.SET_APP_LOCALE, payload),

  // Accessed through `lateImports`, so that any layer can import the actions.
  fetchTranslations: () => lateImports.LanguageThunks.fetchTranslations(),
  initialiseDefaultLanguage: (options?: LanguageSwitchOptions) =>
    lateImports.LanguageThunks.initialiseDefaultLanguage(options),
  updateAppLanguage: (change: LanguageSwitch) =>
    lateImports.LanguageThunks.updateAppLanguage(change),
};
