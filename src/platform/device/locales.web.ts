import type { DeviceLocale } from './types';

/** A language without a region gets its most likely region. */
function toDeviceLocale(languageTag: string): DeviceLocale[] {
  const [, named, country] = languageTag.match(/^([a-z]{2,3})-([A-Z]{2})$/) ?? [];
  if (named && country) return [{ languageCode: named, regionCode: country }];
  try {
    const { language, region = '' } = new Intl.Locale(languageTag).maximize();
    return region ? [{ languageCode: language, regionCode: region }] : [];
  } catch {
    return [];
  }
}

/** "de" after "de-AT" is redundant. */
const isDistinctLocale = (languageTag: string, index: number, all: readonly string[]): boolean =>
  !all.slice(0, index).some(earlier => earlier.startsWith(`${languageTag}-`));

/**
 * Uses browser APIs directly: the native implementation formats numbers to detect their separators,
 * which slows down start-up. So does looking up a language's likely region.
 */
export const readLocales = (): DeviceLocale[] =>
  navigator.languages.filter(isDistinctLocale).flatMap(toDeviceLocale);

export const readCountry = (): string => readLocales()[0]?.regionCode ?? '';

export const readTimezone = (): string => new Intl.DateTimeFormat().resolvedOptions().timeZone;
