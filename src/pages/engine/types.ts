import type { ComponentType, ReactElement } from 'react';
import type { CMSElement, ElementInputs } from '#/uikit/elements/types';

// biome-ignore lint/suspicious/noExplicitAny: each component declares the attributes of its own element.
export type ElementComponent = ComponentType<any>;

export type BuiltPageElement = ReactElement<ElementInputs>;

export type ActionHandler = (data?: Record<string, unknown>) => unknown;

export type Transformers = Readonly<Record<string, ElementTransformer>>;

/** Puts another element in an element's place, and says what transforms those inside it. */
export type ElementTransformer = (
  element: CMSElement,
  transformers: Transformers,
) => { element: CMSElement; transformers: Transformers };

/** What a layout places its elements with. */
export interface LayoutProps {
  /** The built elements of a zone; without a name, those of the zones that the layout doesn't know. */
  zone: (name?: string) => BuiltPageElement[];
  /** The same elements as the web service describes them. */
  getZoneElements: (name?: string) => CMSElement[];
  buildElements: (elements: readonly CMSElement[]) => BuiltPageElement[];
}

export interface PageLayout {
  name: string;
  component: ComponentType<LayoutProps>;
  zones: readonly string[];
}

/** As much of a page as drawing it takes. */
export interface PageRecord {
  elements?: readonly CMSElement[];
}
