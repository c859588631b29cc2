import { useLabels } from '#/labels/useLabels';
import { getText } from './getText';
import { reduceTokens } from './reduceTokens';
import type { Token } from './types';

export interface ElementText {
  text?: string;
  /** A label key; its translation, if any, takes precedence over `text`. */
  label?: string;
  tokens?: Token[];
}

/** An element's text in the viewer's language. */
export function useElementText({ text, label, tokens }: ElementText): string {
  const labels = useLabels(label ? [label] : [], reduceTokens(label, tokens));
  const isTranslated = label !== undefined && labels[label]?.hasTranslation;
  return getText(text, isTranslated ? labels : {}, label);
}
