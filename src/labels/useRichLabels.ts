import { type ReactNode, useContext } from 'react';
import { findText } from './findText';
import { LabelsContext } from './LabelsContext';
import { renderTemplate } from './renderTemplate';

export interface RichLabelEntry<Key extends string = string> {
  key: Key;
  /** The text in pieces, with the tokens, which may be elements, between them. */
  value: ReactNode[];
  raw: string;
  hasTranslation: boolean;
}

const unknownLabels = new Set<string>();

/** Keeps each missing key once, for whoever looks into a running application. */
export function warnUnknownLabel(key: string): void {
  unknownLabels.add(key);
}

/** Like `useLabels`, for texts with elements in them, such as a link in the middle of a sentence. */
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
