import { combineReducers } from 'redux';
import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import { defaultLabels } from '../defaultLabels';
import type { LanguageActions } from './actions';
import { LanguageActionTypes } from './actions';
import { getLanguageAlignment } from './getLanguageAlignment';
import { getSelectedTranslations } from './getSelectedTranslations';
import type { LabelBundle, LanguageState, ServicesState } from './types';

const { default_locale: defaultLocale, translations } = defaultLabels;

export const languageInitialState: LanguageState = {
  canInitialiseLanguageOnFirstLaunch: true,
  defaultLanguage: defaultLocale,
  error: false,
  isFetching: false,
  languageAlignment: getLanguageAlignment(defaultLocale),
  setLanguage: defaultLocale,
  translations: translations[defaultLocale] ?? {},
};

/**
 * Stores the translations of a response. A response without any counts as a failure: the slice is
 * persisted, so an empty table would leave the app permanently untranslated.
 */
function withTexts(state: LanguageState, bundle: LabelBundle | undefined): LanguageState {
  const texts = getSelectedTranslations(bundle);
  if (!bundle || !texts) return { ...state, isFetching: false, error: true };
  return {
    ...state,
    defaultLanguage: bundle.default_locale,
    translations: texts,
    isFetching: false,
    error: false,
  };
}

/** Strips the response: the slice is persisted in plain text, and headers may contain a token. */
function toFailureRecord(error: unknown): unknown {
  if (!error || !Object.hasOwn(Object(error), 'response')) return error ?? true;
  const { response: _, ...record } = error as { response: unknown };
  return record;
}

function withLocale(state: LanguageState, locale: string | undefined): LanguageState {
  const setLanguage = locale || state.setLanguage;
  return {
    ...state,
    setLanguage,
    languageAlignment: getLanguageAlignment(setLanguage),
    canInitialiseLanguageOnFirstLaunch: false,
  };
}

export function languageReducer(
  state: LanguageState = languageInitialState,
  action: AppAction,
): LanguageState {
  const { type, payload } = action as ActionOf<typeof LanguageActions>;
  switch (type) {
    case LanguageActionTypes.FETCH_TRANSLATIONS_REQUEST:
      return { ...state, isFetching: true, error: false };
    case LanguageActionTypes.FETCH_TRANSLATIONS_SUCCESS:
      return withTexts(state, payload);
    case LanguageActionTypes.FETCH_TRANSLATIONS_FAILURE:
      return { ...state, isFetching: false, error: toFailureRecord(payload) };
    case LanguageActionTypes.SET_APP_LOCALE:
      return withLocale(state, payload?.locale);
    default:
      return state;
  }
}

export const servicesReducer = combineReducers({ language: languageReducer });

/** Resets the rehydrated slice: a stale loading flag would keep the splash screen up. */
export function resetServicesFetchState(state: ServicesState): ServicesState {
  return { ...state, language: { ...state.language, isFetching: false, error: false } };
}
