import { type ReactNode, useContext } from 'react';
import { findText } from './findText';
import { LabelsContext } from './LabelsContext';
import { renderTemplate } from './renderTemplate';

export interface RichLabelEntry<Key extends string = string> {
  key: Key;
  /** The string split into parts, with the tokens (possibly elements) in between. */
  value: ReactNode[];
  raw: string;
  hasTranslation: boolean;
}

const unknownLabels = new Set<string>();

/** Records each missing key once, for debugging. */
export function warnUnknownLabel(key: string): void {
  unknownLabels.add(key);
}

/** Like `useLabels`, for strings that contain elements, such as an inline link. */
export function useRichLabels<Key extends string>(
  keys: readonly Key[],
  tokensByKey: Readonly<Record<string, Readonly<Record<string, ReactNode>> | undefined>> = {},
): Record<Key, RichLabelEntry<Key>> {
  const { labels } = useContext(LabelsContext);
  const entries: Partial<Record<Key, RichLabelEntry<Key>>> = {};
  for (const key of keys) {
    const raw = findText(labels, key);
    if (raw === undefined) {
      warnUnknownLabel(key);
      entries[key] = { key, value: [key], raw: key, hasTranslation: false };
    } else {
      const tokens = tokensByKey[key];
      const value = tokens ? renderTemplate(raw, tokens) : [raw];
      entries[key] = { key, value, raw, hasTranslation: true };
    }
  }
  return entries as Record<Key, RichLabelEntry<Key>>;
}
