import { store } from '#/base/store';
import { LanguageSelectors } from '#/labels/language/selectors';

/** Replaces the first "{{lang}}" with the locale's language code. */
export function replaceAppLanguageInUrl(
  url: string | undefined,
  locale: string | undefined = LanguageSelectors.getLanguage(store.getState()),
): string {
  return url?.replace('{{lang}}', locale?.split('_')[0] || 'en') ?? '';
}
