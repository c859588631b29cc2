import { createElement, type ReactElement } from 'react';
import { weakMapMemoize } from 'reselect';
import { LoggerService } from '#/base/logging/LoggerService';
import { omitUnsafeValues } from '#/uikit/elements/pickProps';
import type {
  CMSAction,
  CMSElement,
  ElementProps,
  ElementStyle,
  StyleValue,
} from '#/uikit/elements/types';
import { ElementType } from '#/uikit/elements/vocabulary';
import type { Theme } from '#/uikit/theme/types';
import { DEFAULT_COMPONENTS } from './defaultComponents';
import { DEFAULT_HANDLERS } from './defaultHandlers';
import { isElement } from './elements';
import { parseElementStyle } from './parseElementStyle';
import type {
  ActionHandler,
  BuiltPageElement,
  ElementComponent,
  LayoutProps,
  PageLayout,
  PageRecord,
  Transformers,
} from './types';

type Attributes = Record<string, unknown>;
type ViewportAttributes = Record<string, Attributes | undefined>;

interface BuildContext {
  key: string;
}

/** Memoised, so that each type is logged once. */
const logUnknownType = weakMapMemoize((type: string) =>
  LoggerService.logError({ message: 'PageManager: unknown element type', payload: { type } }),
);

/** Names in a page are untrusted and may match `Object.prototype` properties. */
const findOwn = <Value>(table: Readonly<Record<string, Value>>, name: string): Value | undefined =>
  Object.hasOwn(table, name) ? table[name] : undefined;

/**
 * Turns a page's elements into components, places them with a layout and routes their actions to
 * handlers. Configure it, theme first, before rendering.
 */
export class PageManager {
  components: Record<string, ElementComponent>;
  handlers: Record<string, ActionHandler> = DEFAULT_HANDLERS;
  layouts: Record<string, PageLayout> = {};
  transformers: Transformers = {};
  /** Key prefix for top-level elements. */
  contextRoot = 'elements';
  theme?: Theme;
  /** Overrides the theme's viewport. */
  viewport?: string;

  constructor(
    components: Readonly<Record<string, ElementComponent>> = DEFAULT_COMPONENTS,
    public language = '',
  ) {
    this.components = { ...components };
  }

  setHandlers(handlers: Record<string, ActionHandler>): void {
    this.handlers = { ...this.handlers, ...handlers };
  }

  resetHandlers(): void {
    this.handlers = DEFAULT_HANDLERS;
  }

  setTheme(theme: Theme): void {
    this.theme = theme;
  }

  setViewport(viewport: string): void {
    this.viewport = viewport;
  }

  setComponent(elementType: string, component: ElementComponent): void {
    this.components[elementType] = component;
  }

  setTransformers(transformers: Transformers): void {
    this.transformers = { ...this.transformers, ...transformers };
  }

  registerLayout(layout: PageLayout): void {
    this.layouts[layout.name] = layout;
  }

  /** Whether this version of the app knows the element's type. */
  isKnown({ $type }: CMSElement): boolean {
    return Boolean(findOwn(this.transformers, $type) ?? findOwn(this.components, $type));
  }

  /** Builds an element's component; undefined if the element is hidden. */
  build(
    element: CMSElement,
    context: BuildContext,
    transformers: Transformers = this.transformers,
  ): BuiltPageElement | undefined {
    if (element.$type === ElementType.NULL) return undefined;
    const transform = findOwn(transformers, element.$type);
    const made = transform ? transform(element, transformers) : { element, transformers };
    const component = findOwn(this.components, made.element.$type);
    if (!component) {
      if (made.element.$type !== ElementType.NULL) logUnknownType(made.element.$type);
      return undefined;
    }

    const attributes = this.parseAttributes(made.element.attributes, context, made.transformers);
    const style = this.parseStyle(made.element.style);
    if (style['display'] === 'none') return undefined;
    return createElement<ElementProps>(component, {
      context,
      onAction: this.handleComponentAction,
      data: made.element,
      style,
      language: this.language,
      // A page may override any of these, but not with values that would break the component.
      ...omitUnsafeValues(attributes),
      key: context.key,
    });
  }

  /** Resolves the attributes for the current viewport and builds nested elements. */
  parseAttributes(
    attributes: CMSElement['attributes'],
    context: BuildContext,
    transformers: Transformers = this.transformers,
  ): Attributes {
    const { breakpoints = {}, ...common } = attributes ?? {};
    const own = findOwn(breakpoints as ViewportAttributes, this.getViewport());
    const parse = (value: unknown, key: string): unknown => {
      if (isElement(value)) return this.build(value, { key }, transformers);
      if (!Array.isArray(value)) return value;
      return value
        .map((item, index) =>
          isElement(item) ? this.build(item, { key: `${key}[${index}]` }, transformers) : item,
        )
        .filter(Boolean);
    };
    return Object.fromEntries(
      Object.entries({ ...common, ...own }).map(([name, value]) => [
        name,
        parse(value, `${context.key}-${name}`),
      ]),
    );
  }

  parseStyle(style?: Record<string, StyleValue | ElementStyle>): ElementStyle {
    return parseElementStyle(style, this.getViewport());
  }

  /** A zone's elements; without a name, those in undeclared zones. */
  getElementsByZone(
    elements: readonly CMSElement[] = [],
    name?: string,
    zones: readonly string[] = [],
  ): CMSElement[] {
    return elements.filter(({ $zone }) =>
      name ? $zone === name : Boolean($zone) && !zones.includes($zone ?? ''),
    );
  }

  render(layoutName: string, page: PageRecord): ReactElement<LayoutProps> | null {
    const layout = findOwn(this.layouts, layoutName);
    if (!layout) return null;
    const getZoneElements = (name?: string) =>
      this.getElementsByZone(page.elements, name, layout.zones);
    const buildElements = (elements: readonly CMSElement[]) =>
      elements.flatMap(
        (element, index) => this.build(element, { key: `${this.contextRoot}[${index}]` }) ?? [],
      );
    return createElement(layout.component, {
      zone: (name?: string) => buildElements(getZoneElements(name)),
      getZoneElements,
      buildElements,
    });
  }

  handleAction(action?: CMSAction): unknown {
    const handler = action?.type ? findOwn(this.handlers, action.type) : undefined;
    return handler?.(action?.data);
  }

  /** A stable reference shared by all components, so it never causes a re-render. */
  readonly handleComponentAction = (action?: CMSAction): void => {
    this.handleAction(action);
  };

  private getViewport(): string {
    return this.viewport || this.theme?.viewport || '';
  }
}
