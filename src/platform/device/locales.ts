import { getCalendars, getLocales } from 'expo-localization';
import type { DeviceLocale } from './types';

/** The most likely region for a locale that has none. */
function guessRegion(languageTag: string): string {
  try {
    return new Intl.Locale(languageTag).maximize().region ?? '';
  } catch {
    return '';
  }
}

export function readLocales(): DeviceLocale[] {
  return getLocales().flatMap(({ languageCode, languageRegionCode, regionCode, languageTag }) => {
    const region = languageRegionCode || regionCode || guessRegion(languageTag);
    return languageCode && region ? [{ languageCode, regionCode: region }] : [];
  });
}

export function readCountry(): string {
  return getLocales()[0]?.regionCode || readLocales()[0]?.regionCode || '';
}

export function readTimezone(): string {
  return getCalendars()[0]?.timeZone ?? '';
}
