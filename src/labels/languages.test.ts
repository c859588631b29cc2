/*
 * Checks the lookups in the language tables and the option lists built from them, with realm
 * languages supplied through a mocked getRealmData. The realm options are cached at module level,
 * so the test that expects them to be empty must run before anything fills that cache.
 */
import { DependencyManager } from '#/realm/DependencyManager';
import { setupTestLanguage } from '#/testing/setupTestLanguage';
import {
  getTranslationForLocale,
  transformIso3ToActionSheetOptions,
  transformLocalesToActionSheetOptions,
  transformRealmLanguagesToActionSheetOptions,
} from './languageOptions';
import { formatLanguage, getLanguageName } from './languages';
import { getSupportedLocale } from './realmLanguages';

const useRealm = (...locales: string[]) => {
  const languages = locales.map(locale => {
    const [language, region] = locale.split('_');
    return { language, region };
  });
  jest.spyOn(DependencyManager, 'getRealmData').mockReturnValue({ languages } as never);
};

// "en" leads to en_US, whose region is cut from the name, while pt-BR has a row of its own and
// keeps it.
test.each([
  ['en', 'English'],
  ['fre', 'Français'],
  ['pt-BR', 'Português (Brasil)'],
  ['xx', undefined],
])('names the language %s', (code, name) => {
  expect(getLanguageName(code)).toBe(name);
});

// "constructor" is a property that plain objects inherit; it must pass through as an unknown code.
test.each([
  ['eng', 'en-US'],
  ['pt', 'pt-PT'],
  ['en_GB', 'en-GB'],
  ['ar', 'ar'],
  ['constructor', 'constructor'],
  [undefined, ''],
])('%s is sent as %s', (code, sent) => {
  expect(formatLanguage(code, '_', '-')).toBe(sent);
});

test('matches a locale to the first realm locale with the same language', () => {
  useRealm('en_GB', 'en_US', 'pt_BR');
  expect(getSupportedLocale('en_US')).toBe('en_GB');
  expect(getSupportedLocale('pt_PT')).toBe('pt_BR');
  expect(getSupportedLocale('de_DE')).toBeUndefined();
  expect(getSupportedLocale('')).toBeUndefined();
});

test('language options are empty until the realm loads, then cached', () => {
  const realm = jest.spyOn(DependencyManager, 'getRealmData').mockReturnValue(undefined);
  expect(transformRealmLanguagesToActionSheetOptions()).toEqual([]);

  // The repeated en_US is dropped by the set, and xx_XX is filtered out because it has no row in
  // the names table.
  useRealm('en_US', 'ar_SA', 'en_US', 'xx_XX');
  const options = transformRealmLanguagesToActionSheetOptions();
  expect(options).toEqual([
    { value: 'en_US', label: 'English (US)', description: 'English (US)' },
    { value: 'ar_SA', label: 'العربية (السعودية)', description: 'Arabic (Saudi Arabia)' },
  ]);

  // Spying again on the same method returns the existing mock, so this also overrides useRealm.
  // The same array must come back even without realm data.
  realm.mockReturnValue(undefined);
  expect(transformRealmLanguagesToActionSheetOptions()).toBe(options);
});

test('converts locales and audio tracks to options', () => {
  setupTestLanguage();
  expect(getTranslationForLocale('xx_XX')).toBe('');
  expect(transformLocalesToActionSheetOptions(['', 'fr_FR'])).toEqual([
    { value: '', label: 'OFF', description: '' },
    { value: 'fr_FR', label: 'Français', description: 'French (France)' },
  ]);
  // "xyz" maps to no locale and is left out; the values stay three-letter codes so that they still
  // match the tracks.
  expect(transformIso3ToActionSheetOptions(['ara', 'xyz', 'fre'])).toEqual([
    { value: 'ara', label: 'Arabic', description: 'العربية' },
    { value: 'fre', label: 'French (France)', description: 'Français' },
  ]);
  expect(transformLocalesToActionSheetOptions()).toBeUndefined();
  expect(transformIso3ToActionSheetOptions([])).toBeUndefined();
});
