import type { ComponentType, ReactElement } from 'react';
import type { CMSElement, ElementProps } from '#/uikit/elements/types';

// biome-ignore lint/suspicious/noExplicitAny: each component declares the attributes of its own element.
export type ElementComponent = ComponentType<any>;

export type BuiltPageElement = ReactElement<ElementProps>;

export type ActionHandler = (data?: Record<string, unknown>) => unknown;

export type Transformers = Readonly<Record<string, ElementTransformer>>;

/** Replaces an element and returns the transformers to apply to its children. */
export type ElementTransformer = (element: CMSElement, transformers: Transformers) => Transformed;

export interface Transformed {
  element: CMSElement;
  transformers: Transformers;
}

/** The helpers that a layout uses to place its elements. */
export interface LayoutProps {
  /** A zone's built elements; without a name, those in zones that the layout doesn't declare. */
  zone: (name?: string) => BuiltPageElement[];
  /** The same elements, raw, as returned by the API. */
  getZoneElements: (name?: string) => CMSElement[];
  buildElements: (elements: readonly CMSElement[]) => BuiltPageElement[];
}

export interface PageLayout {
  name: string;
  component: ComponentType<LayoutProps>;
  zones: readonly string[];
}

/** The subset of a page needed to render it. */
export interface PageRecord {
  elements?: readonly CMSElement[];
}
