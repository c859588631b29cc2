import { useLabels } from '#/labels/useLabels';
import { getText } from './getText';
import { reduceTokens } from './reduceTokens';
import type { Token } from './types';

export interface ElementText {
  text?: string;
  /** The key of a label, whose text wins over the plain one where there is one. */
  label?: string;
  tokens?: Token[];
}

/** The text that an element brings, in the viewer's language. */
export function useElementText({ text, label, tokens }: ElementText): string {
  const labels = useLabels(label ? [label] : [], reduceTokens(label, tokens));
  const isTranslated = label !== undefined && labels[label]?.hasTranslation;
  return getText(text, isTranslated ? labels : {}, label);
}
