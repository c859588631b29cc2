import type { UserPreferenceRecord } from './types';

const LOCALE_KEYS = ['audioLanguage', 'language', 'subTitleLanguage'];

/** Brings locales to the form with an underscore, in which the application keeps them. */
export function transformPreferencesData(
  preferences: UserPreferenceRecord = {},
): UserPreferenceRecord {
  return Object.fromEntries(
    Object.entries(preferences).map(([key, value]) => [
      key,
      LOCALE_KEYS.includes(key) && typeof value === 'string' ? value.replace('-', '_') : value,
    ]),
  );
}
