import { asText } from '#/lib/untrusted';
import type { Translations } from './language/types';

/** Keys come from the API and from error messages, so "constructor" must count as missing. */
export function findText(
  translations: Translations | undefined,
  key: string | undefined,
): string | undefined {
  if (!translations || key === undefined || !Object.hasOwn(translations, key)) return undefined;
  return asText(translations[key]);
}
