import type { Viewport } from '../theme/vocabulary';
import type { ActionType, ElementType } from './vocabulary';

export type StyleValue = string | number | boolean | undefined;
export type ElementStyle = Record<string, StyleValue>;

/** What an element emits on interaction; `type` determines the fields of `data`. */
export interface CMSAction<Data = Record<string, unknown>> {
  type?: ActionType | (string & {});
  data?: Data;
}

/** A page element as the API returns it. */
export interface CMSElement<Attributes = Record<string, unknown>> {
  $type: ElementType | (string & {});
  /** The layout zone of a top-level element. */
  $zone?: string;
  $variant?: string;
  attributes?: Attributes & { breakpoints?: Partial<Record<Viewport, Partial<Attributes>>> };
  style?: Record<string, StyleValue | ElementStyle>;
}

/** A value for a placeholder in a label. */
export interface Token {
  key: string;
  value: string;
}

/** The props of every element adapter: these, plus the element's attributes. */
export type ElementProps<Attributes = Record<string, unknown>> = {
  /** Identifies the element by its position in the page. React doesn't pass `key` as a prop. */
  context: { key: string };
  onAction?: (action?: CMSAction) => void;
  data?: CMSElement;
  /** The style for the current viewport, with numeric strings converted to numbers. */
  style?: ElementStyle;
  /** The language of the page's text. */
  language?: string;
} & Attributes;
