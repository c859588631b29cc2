import type { RealmId } from '../realms/realmIds';

export const languages = ['en', 'es', 'ja', 'pt', 'ru', 'fr', 'de', 'ar'] as const;
export type Language = (typeof languages)[number];

/** The locale in which each client configuration offers a language; English is everybody's first. */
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

/** The language that a request asks for, where the client configuration offers it. */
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

/** The languages of a client configuration with the locale of each. */
export const getOfferedLocales = (realm: RealmId) =>
  Object.entries(offeredLocales[realm]) as [Language, string][];
