import { DependencyManager } from '#/realm/DependencyManager';
import { isSameLanguage } from './languages';

export interface RealmLanguage {
  language: string;
  region: string;
}

/** The languages that the realm offers, in its order. */
export function getRealmLanguages(): readonly RealmLanguage[] {
  return DependencyManager.getRealmData()?.languages ?? [];
}

export function formatRealmLanguageToLocale({ language, region }: RealmLanguage): string {
  return `${language}_${region}`;
}

export function getDefaultRealmLanguage(): RealmLanguage | undefined {
  return getRealmLanguages()[0];
}

/** The realm's first language that is the same as a locale's, whatever its region. */
export function isSupportedLocale(locale: string | undefined): RealmLanguage | undefined {
  return getRealmLanguages().find(offered =>
    isSameLanguage(formatRealmLanguageToLocale(offered), locale),
  );
}

export function getSupportedLocale(locale: string | undefined): string | undefined {
  const offered = isSupportedLocale(locale);
  return offered && formatRealmLanguageToLocale(offered);
}
