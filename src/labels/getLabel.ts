import { hasStore, store } from '#/base/store';
import { findText } from './findText';
import { getFormattedLabel, type LabelTokens } from './getFormattedLabel';
import type { Translations } from './language/types';

/** The texts of the selected language; nothing while the application starts. */
export function getCurrentTranslations(): Translations | undefined {
  return hasStore() ? store.getState().services.language.translations : undefined;
}

/**
 * The text of a key in the selected language. A key without a text shows itself, marked, so that
 * gaps are seen in the interface rather than left blank; no key gives no text.
 */
export function getLabel(key: string | undefined, tokens: LabelTokens = {}): string {
  if (!key) return '';
  return getFormattedLabel(findText(getCurrentTranslations(), key) ?? `__##${key}##__`, tokens);
}

export function hasLabel(key: string | undefined): boolean {
  return Boolean(findText(getCurrentTranslations(), key));
}
