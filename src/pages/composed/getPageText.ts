import { getLabel, hasLabel } from '#/labels/getLabel';
import type { ElementText } from '#/uikit/elements/useElementText';
import { transformLabelTokens } from '../transformers/transformLabelTokens';

/** The label's translation if there is one, else the page's own text, else the label's key. */
export function getPageText({ label, text, tokens }: ElementText): string {
  if (hasLabel(label)) return getLabel(label, transformLabelTokens(tokens));
  return (typeof text === 'string' && text) || label || '';
}
