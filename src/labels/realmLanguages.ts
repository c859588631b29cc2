import { DependencyManager } from '#/realm/DependencyManager';
import { isSameLanguage } from './languages';

export interface RealmLanguage {
  language: string;
  region: string;
}

/** The realm's languages, in its order. */
export function getRealmLanguages(): readonly RealmLanguage[] {
  return DependencyManager.getRealmData()?.languages ?? [];
}

export function formatRealmLanguageToLocale({ language, region }: RealmLanguage): string {
  return `${language}_${region}`;
}

export function getDefaultRealmLanguage(): RealmLanguage | undefined {
  return getRealmLanguages()[0];
}

/** The first realm language that matches the locale, ignoring the region. */
export function isSupportedLocale(locale: string | undefined): RealmLanguage | undefined {
  return getRealmLanguages().find(offered =>
    isSameLanguage(formatRealmLanguageToLocale(offered), locale),
  );
}

export function getSupportedLocale(locale: string | undefined): string | undefined {
  const offered = isSupportedLocale(locale);
  return offered && formatRealmLanguageToLocale(offered);
}
