/*
 * Small factories for the plain objects that describe a page: elements with a `$type`, attributes
 * and a style, and the actions they emit. Most build on `element`; `inZone` then assigns a
 * finished element to a region of the page. They hold no state, so calls can be nested freely.
 */
import type { CMSAction, CMSElement } from '#/uikit/elements/types';

type Attributes = Record<string, unknown>;
type Style = CMSElement['style'];

export const MUTED = '#ACACAC';

export const element = ($type: string, attributes: Attributes, style?: Style): CMSElement => ({
  $type,
  attributes,
  style,
});

/**
 * Returns a copy, so the element passed in stays without a zone and can be used elsewhere.
 */
export const inZone = ($zone: string, placed: CMSElement): CMSElement => ({ ...placed, $zone });

export const action = (type: string, data: Attributes): CMSAction => ({ type, data });

export const text = (value: string | undefined, style?: Style, attributes?: Attributes) =>
  element('textBlock', { text: value, ...attributes }, style);

/** The heading of a filter or sort sheet. */
export const sheetTitle = (attributes: Attributes) =>
  element('textBlock', attributes, { size: 1.5 });

export const image = (source: string | undefined, attributes?: Attributes, style?: Style) =>
  element('image', { source, ...attributes }, style);

/**
 * `attributes` is spread last, so a caller can replace any default, including the `testID` derived
 * from the label.
 */
export const button = (type: string, label: string, emits: CMSAction, attributes?: Attributes) =>
  element('button', { type, label, action: emits, testID: `button-${label}`, ...attributes });

/**
 * Filtering out falsy entries lets callers write `condition && element(...)` inline. The caller's
 * style follows the defaults and so wins over them.
 */
export const column = (elements: unknown[], style?: Style, attributes?: Attributes) =>
  element(
    'gridBlock',
    { type: 'vertical', elements: elements.filter(Boolean), ...attributes },
    { elementWidth: 'fill', elementPaddingTop: 0, ...style },
  );

export const row = (elements: unknown[], style?: Style) =>
  element('gridBlock', { elements: elements.filter(Boolean) }, { elementPaddingTop: 0, ...style });

/** Facts separated by dots; missing ones are skipped. */
export const facts = (values: unknown[]) =>
  element('tagList', {
    tags: values.filter(Boolean).map(value => text(String(value), { size: 1.1, color: MUTED })),
  });

export const tabs = (items: { tab: string; label?: string; text?: string }[]) =>
  element('tabs', {
    items: items.map(({ tab, ...caption }) =>
      element('button', { ...caption, action: action('SELECT_TAB', { tab }) }),
    ),
  });
