import type { DeviceLocale } from './types';

/** A language without a country is that of the country where most people speak it. */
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

/** "de" after "de-AT" says nothing new. */
const isNews = (languageTag: string, index: number, all: readonly string[]): boolean =>
  !all.slice(0, index).some(earlier => earlier.startsWith(`${languageTag}-`));

/**
 * Asks the browser alone: the phone's way formats numbers to learn their signs, which takes long at
 * a start. So does looking up where most people speak a language.
 */
export const readLocales = (): DeviceLocale[] =>
  navigator.languages.filter(isNews).flatMap(toDeviceLocale);

export const readCountry = (): string => readLocales()[0]?.regionCode ?? '';

export const readTimezone = (): string => new Intl.DateTimeFormat().resolvedOptions().timeZone;
