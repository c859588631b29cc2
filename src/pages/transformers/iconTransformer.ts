/*
 * Runs the cleaning rules that an element carries in `_transform` over its own attributes. Each
 * pipeline entry works on the element left by the one before, so two entries for one field add up.
 */
import type { CMSElement } from '#/uikit/elements/types';
import { ElementTransformRule } from '#/uikit/elements/vocabulary';
import { withAttributes } from '../engine/elements';
import type { ElementTransformer } from '../engine/types';

interface RuledElement extends CMSElement {
  _transform?: { pipeline?: { field?: string; steps?: string[] }[] };
}

/**
 * An unknown rule, or a value that isn't a string, passes through: the number 24 stays a number.
 */
const applyRule = (value: unknown, rule: string): unknown =>
  rule === ElementTransformRule.NO_WHITESPACE && typeof value === 'string'
    ? value.replace(/\s+/g, '')
    : value;

/** Runs the element's own pipeline of rules over its attributes. */
export function applyTransformRule(element: RuledElement): CMSElement {
  return (element._transform?.pipeline ?? []).reduce<CMSElement>((current, { field, steps }) => {
    const value = field ? current.attributes?.[field] : undefined;
    // Skipping an undefined value keeps an absent attribute from being added as a key.
    if (!field || !steps?.length || value === undefined) return current;
    return withAttributes(current, { [field]: steps.reduce(applyRule, value) });
  }, element);
}

export const makeIconTransformer: ElementTransformer = (element, transformers) => ({
  element: applyTransformRule(element),
  transformers,
});
