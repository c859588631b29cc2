/** The strings of one locale, by label key. */
export type Translations = Readonly<Record<string, string>>;

/** The API's label response; the built-in English translations have the same shape. */
export interface LabelBundle {
  default_locale: string;
  selected_locale: string;
  translations: Readonly<Record<string, Translations>>;
}

export const LanguageAlignments = { LTR: 'left', RTL: 'right' } as const;
export type LanguageAlignments = (typeof LanguageAlignments)[keyof typeof LanguageAlignments];

export interface LanguageState {
  /** True until the first locale has been set on this installation. */
  canInitialiseLanguageOnFirstLaunch: boolean;
  defaultLanguage: string;
  error: false | unknown;
  isFetching: boolean;
  languageAlignment: LanguageAlignments;
  setLanguage: string;
  translations: Translations;
}

export interface ServicesState {
  language: LanguageState;
}

export interface LanguageSwitchOptions {
  shouldFetchMenu?: boolean;
  shouldFetchTranslations?: boolean;
  shouldUpdatePreferences?: boolean;
}

export interface LanguageSwitch extends LanguageSwitchOptions {
  /** If missing or empty, the current locale is kept. */
  locale?: string;
}
