import type { Viewport } from '#/uikit/theme/vocabulary';
import type { ActionType, ElementType } from './vocabulary';

export type StyleValue = string | number | boolean | undefined;
export type ElementStyle = Record<string, StyleValue>;

/** What an element reports when it is used; the type tells which fields `data` has. */
export interface CMSAction<Data = Record<string, unknown>> {
  type?: ActionType | (string & {});
  data?: Data;
}

/** One element of a page, as the web service describes it. */
export interface CMSElement<Attributes = Record<string, unknown>> {
  $type: ElementType | (string & {});
  /** The part of the page's layout in which a top-level element stands. */
  $zone?: string;
  $variant?: string;
  attributes?: Attributes & { breakpoints?: Partial<Record<Viewport, Partial<Attributes>>> };
  style?: Record<string, StyleValue | ElementStyle>;
}

/** A value for a placeholder in the text of a label. */
export interface Token {
  key: string;
  value: string;
}

/** What every adapter receives for its element: these, and the element's attributes beside them. */
export type ElementInputs<Attributes = Record<string, unknown>> = {
  /** Names the element by its place in the page. React keeps `key` itself to itself. */
  context: { key: string };
  onAction?: (action?: CMSAction) => void;
  data?: CMSElement;
  /** The style for the current viewport, its numeric texts as numbers. */
  style?: ElementStyle;
  /** In which the page's texts are written. */
  language?: string;
} & Attributes;
