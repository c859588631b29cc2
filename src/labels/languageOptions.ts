import { getLabel } from './getLabel';
import { LABELS } from './LABELS';
import { getEnglishTranslationForLocale, getLocaleOfIso3, getUnityLanguage } from './languages';
import { formatRealmLanguageToLocale, getRealmLanguages } from './realmLanguages';

export interface ActionSheetOption {
  label: string;
  value: string;
  /** Shown below the option. */
  description: string;
}

/** A language's native name, or the "off" label if there is no locale. */
export function getTranslationForLocale(locale: string | undefined): string {
  if (!locale) return getLabel(LABELS.off);
  return getUnityLanguage(locale)?.[locale] ?? '';
}

const toOption = (locale: string): ActionSheetOption => ({
  description: getEnglishTranslationForLocale(locale),
  value: locale,
  label: getTranslationForLocale(locale),
});

let realmOptions: ActionSheetOption[] = [];

/** Cached from the first realm that has languages, so that the array stays referentially stable. */
export function transformRealmLanguagesToActionSheetOptions(): ActionSheetOption[] {
  if (realmOptions.length === 0) {
    const locales = new Set(getRealmLanguages().map(formatRealmLanguageToLocale));
    realmOptions = [...locales].filter(getUnityLanguage).map(toOption);
  }
  return realmOptions;
}

export function transformLocalesToActionSheetOptions(
  locales: readonly string[] = [],
): ActionSheetOption[] | undefined {
  return locales.length > 0 ? locales.map(toOption) : undefined;
}

/** For audio tracks, which use three-letter language codes. The label is the English name. */
export function transformIso3ToActionSheetOptions(
  codes: readonly string[] = [],
): ActionSheetOption[] | undefined {
  if (codes.length === 0) return undefined;
  return codes.flatMap(code => {
    const locale = getLocaleOfIso3(code);
    if (!locale) return [];
    return {
      description: getTranslationForLocale(locale),
      value: code,
      label: getEnglishTranslationForLocale(locale),
    };
  });
}
