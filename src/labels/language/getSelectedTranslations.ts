import { isRecord } from '#/lib/isRecord';
import type { Translations } from './types';

/** The translations for a label response's selected locale, if present. */
export function getSelectedTranslations(bundle: unknown): Translations | undefined {
  if (!isRecord(bundle) || !isRecord(bundle.translations)) return undefined;
  const texts = bundle.translations[String(bundle.selected_locale)];
  return isRecord(texts) ? (texts as Translations) : undefined;
}
