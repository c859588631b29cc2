import { useLabels } from '#/labels/useLabels';
import { getText } from './getText';
import { type Guards, isString, isText } from './guards';
import { reduceTokens } from './reduceTokens';
import type { Token } from './types';

export interface ElementText {
  text?: string;
  /** A label key; its translation, if any, takes precedence over `text`. */
  label?: string;
  tokens?: Token[];
}

const isToken = (token?: Partial<Token> | null) => isString(token?.key) && isText(token.value);

export const ELEMENT_TEXT_GUARDS: Guards = {
  text: isText,
  label: isString,
  tokens: value => Array.isArray(value) && value.every(isToken),
};

/** An element's text in the viewer's language. */
export function useElementText({ text, label, tokens }: ElementText): string {
  const labels = useLabels(label ? [label] : [], reduceTokens(label, tokens));
  const isTranslated = label !== undefined && labels[label]?.hasTranslation;
  return getText(text, isTranslated ? labels : {}, label);
}

/** The options, each with its `text` in the viewer's language. */
export function useOptionTexts<Option extends ElementText>(
  options: readonly Option[],
): (Option & { text: string })[] {
  const labels = useLabels(options.map(({ label }) => label));
  return options.map(option => {
    const isTranslated = option.label !== undefined && labels[option.label]?.hasTranslation;
    return { ...option, text: getText(option.text, isTranslated ? labels : {}, option.label) };
  });
}
