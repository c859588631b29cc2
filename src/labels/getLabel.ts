import { hasStore, store } from '#/base/store';
import { findText } from './findText';
import { getFormattedLabel, type LabelTokens } from './getFormattedLabel';
import type { Translations } from './language/types';
import ownLabels from './ownLabels.json';

/** Translations of the selected language; undefined during start-up. */
export function getCurrentTranslations(): Translations | undefined {
  return hasStore() ? store.getState().services.language.translations : undefined;
}

/** A label service may lack the app's own labels, which then stay in English. */
const findLabel = (key: string | undefined): string | undefined =>
  findText(getCurrentTranslations(), key) ?? findText(ownLabels, key);

/**
 * Translates a key into the selected language. A missing translation returns the marked key, so
 * that gaps are visible in the UI; no key returns an empty string.
 */
export function getLabel(key: string | undefined, tokens: LabelTokens = {}): string {
  if (!key) return '';
  return getFormattedLabel(findLabel(key) ?? `__##${key}##__`, tokens);
}

export function hasLabel(key: string | undefined): boolean {
  return Boolean(findLabel(key));
}
