import { useContext } from 'react';
import { findText } from './findText';
import { getFormattedLabel, type LabelTokens } from './getFormattedLabel';
import { LabelsContext } from './LabelsContext';

export interface LabelEntry {
  /** The interpolated string, or the key if there is no translation. */
  value: string;
  hasTranslation: boolean;
}

/** Translates several keys. Undefined keys are skipped, so that callers can pass optional ones. */
export function useLabels<Key extends string>(
  keys: readonly (Key | undefined)[],
  tokensByKey: Readonly<Record<string, LabelTokens | undefined>> = {},
): Record<Key, LabelEntry> {
  const { labels } = useContext(LabelsContext);
  const entries: Partial<Record<Key, LabelEntry>> = {};
  for (const key of keys) {
    if (key === undefined) continue;
    const text = findText(labels, key);
    entries[key] = {
      value: text === undefined ? key : getFormattedLabel(text, tokensByKey[key] ?? {}),
      hasTranslation: text !== undefined,
    };
  }
  return entries as Record<Key, LabelEntry>;
}
