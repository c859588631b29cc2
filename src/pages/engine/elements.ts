import { isRecord } from '#/lib/isRecord';
import type { CMSAction, CMSElement } from '#/uikit/elements/types';
import { ElementType } from '#/uikit/elements/vocabulary';

export const NULL_ELEMENT: CMSElement = { $type: ElementType.NULL, attributes: {} };

export const isElement = (value: unknown): value is CMSElement =>
  isRecord(value) && typeof value['$type'] === 'string' && value['$type'] !== '';

/** Reads the attributes that the caller expects; `sanitizePage` has checked their types. */
export const getAttributes = <Attributes extends object>(
  element: CMSElement | undefined,
): Partial<Attributes> => (element?.attributes ?? {}) as Partial<Attributes>;

export const withAttributes = (element: CMSElement, attributes: object): CMSElement => ({
  ...element,
  attributes: { ...element.attributes, ...attributes },
});

export const getAction = (element: CMSElement | undefined): CMSAction | undefined =>
  getAttributes<{ action: CMSAction }>(element).action;

export const withActionData = (action: CMSAction | undefined, data: object): CMSAction => ({
  ...action,
  data: { ...action?.data, ...data },
});

/** A list's action for its next page. Grids nest it in a button description; other lists don't. */
export function getNextAction(list: CMSElement): CMSAction | undefined {
  const { actions } = getAttributes<{ actions: { next?: CMSAction & { action?: CMSAction } } }>(
    list,
  );
  return actions?.next?.action ?? actions?.next;
}

/** Depth-first search through elements and the elements in their attributes. */
export function findElement(
  value: unknown,
  matches: (element: CMSElement) => boolean,
): CMSElement | undefined {
  if (isElement(value)) {
    return matches(value) ? value : findElement(Object.values(value.attributes ?? {}), matches);
  }
  for (const item of Array.isArray(value) ? value : []) {
    const found = findElement(item, matches);
    if (found) return found;
  }
  return undefined;
}

/** Replaces an element at any depth. Everything beside its path keeps its identity. */
export function replaceElement<Value>(value: Value, old: CMSElement, next: CMSElement): Value {
  if (value === old) return next as Value;
  if (Array.isArray(value)) {
    const items = value.map(item => replaceElement(item, old, next));
    return items.some((item, index) => item !== value[index]) ? (items as Value) : value;
  }
  if (!isElement(value)) return value;
  for (const [name, attribute] of Object.entries(value.attributes ?? {})) {
    const replaced = replaceElement(attribute, old, next);
    if (replaced !== attribute) return withAttributes(value, { [name]: replaced }) as Value;
  }
  return value;
}
