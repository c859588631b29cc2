import type { DeviceLocale } from './types';

/** The country where most people of a language live, for a locale that names none. */
function toDeviceLocale(languageTag: string): DeviceLocale[] {
  try {
    const { language, region = '' } = new Intl.Locale(languageTag).maximize();
    return region ? [{ languageCode: language, regionCode: region }] : [];
  } catch {
    return [];
  }
}

/** Asks the browser alone: the phone's way formats numbers to learn their signs, which takes long at a start. */
export const readLocales = (): DeviceLocale[] => navigator.languages.flatMap(toDeviceLocale);

export const readCountry = (): string => readLocales()[0]?.regionCode ?? '';

export const readTimezone = (): string => new Intl.DateTimeFormat().resolvedOptions().timeZone;
