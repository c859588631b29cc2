import { isValidElement, type ReactElement } from 'react';
import { isRecord } from '#/lib/isRecord';
import type { ElementProps } from './types';

/** A nested page element, as the page manager hands it to its parent. */
export type BuiltElement = ReactElement<Partial<ElementProps>>;

/** The built elements of an attribute that holds one or several; other values are dropped. */
export function toElements(value: unknown): BuiltElement[] {
  const values: unknown[] = Array.isArray(value) ? value : [value];
  return values.filter(item => isValidElement<Partial<ElementProps>>(item));
}

/** A string attribute of the page element that `element` was built from. */
export function getStringAttribute(element: unknown, name: string): string | undefined {
  const attributes = toElements(element)[0]?.props.data?.attributes;
  const value = isRecord(attributes) ? attributes[name] : undefined;
  return typeof value === 'string' && value ? value : undefined;
}
