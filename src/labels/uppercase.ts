import { DeviceInfo } from '#/base/DeviceInfo';
import { hasStore, store } from '#/base/store';
import { device } from '#/platform/device';
import { LanguageSelectors } from './language/selectors';

const getLanguage = (): string =>
  hasStore() ? LanguageSelectors.getLanguagePrefix(store.getState()) : '';

/**
 * Uppercases a text by the rules of the app's language, whatever the device's. Not with
 * `toLocaleUpperCase`: on Android, Hermes searches all of the system's languages on each call.
 */
export function uppercase(text: string): string {
  const language = getLanguage();
  // Turkish has an i with and one without a dot, in both cases.
  if (language === 'tr') return text.replaceAll('i', 'İ').toUpperCase();
  // Greek capitals lose their accents, but keep a diaeresis.
  if (language === 'el') {
    return text.normalize('NFD').replaceAll('\u0301', '').normalize('NFC').toUpperCase();
  }
  return text.toUpperCase();
}

/**
 * Whether the style `textTransform` would show wrong capitals. Android applies it by the rules of the
 * device's language and iPhones by none, while browsers know the app's language.
 */
export function hasOwnCapitals(): boolean {
  if (device.isBrowser) return false;
  return ['tr', 'el'].includes(getLanguage()) || /^(tr|az)/.test(DeviceInfo.deviceLocale);
}
