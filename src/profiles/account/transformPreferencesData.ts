import type { UserPreferenceRecord } from './types';

const LOCALE_KEYS = ['audioLanguage', 'language', 'subTitleLanguage'];

/** Normalises locales to the underscore format that the app uses. */
export function transformPreferencesData(
  preferences: UserPreferenceRecord | null | undefined,
): UserPreferenceRecord {
  return Object.fromEntries(
    Object.entries(preferences ?? {}).map(([key, value]) => [
      key,
      LOCALE_KEYS.includes(key) && typeof value === 'string' ? value.replace('-', '_') : value,
    ]),
  );
}
