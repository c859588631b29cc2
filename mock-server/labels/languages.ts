import type { RealmId } from '../realms/realmIds';

export const languages = ['en', 'es', 'ja', 'pt', 'ru', 'fr', 'de', 'ar'] as const;
export type Language = (typeof languages)[number];

/** Each realm's locale for every language it offers; English is always first. */
const offeredLocales: Record<RealmId, Partial<Record<Language, string>>> = {
  'qor.vantor': {
    en: 'en_US',
    es: 'es_MX',
    ja: 'ja_JP',
    pt: 'pt_BR',
    ru: 'ru_RU',
    fr: 'fr_FR',
  },
  'qor.second': { en: 'en_US', de: 'de_DE', ar: 'ar_AE' },
};

/** Picks the first requested language that the realm offers. */
export function chooseLanguage(realm: RealmId, acceptLanguage = ''): Language {
  const wanted = acceptLanguage.split(',').map(entry => entry.trim().slice(0, 2).toLowerCase());
  const offered = offeredLocales[realm];
  for (const code of wanted) {
    const language = languages.find(known => known === code);
    if (language && offered[language]) return language;
  }
  return 'en';
}

export const getLocale = (realm: RealmId, language: Language): string =>
  offeredLocales[realm][language] ?? 'en_US';

/** A realm's languages with their locales. */
export const getOfferedLocales = (realm: RealmId) =>
  Object.entries(offeredLocales[realm]) as [Language, string][];
