import { isRecord } from '#/lib/isRecord';
import type { Translations } from './types';

/** The text table of a label answer's own selected locale, when the answer really holds one. */
export function getSelectedTexts(bundle: unknown): Translations | undefined {
  if (!isRecord(bundle) || !isRecord(bundle.translations)) return undefined;
  const texts = bundle.translations[String(bundle.selected_locale)];
  return isRecord(texts) ? (texts as Translations) : undefined;
}
