import { isRecord } from '#/lib/isRecord';
import type { CMSElement } from '#/uikit/elements/types';
import {
  findElement,
  getAction,
  getAttributes,
  isElement,
  replaceElement,
  withAttributes,
} from '../engine/elements';

const LIST_FIELDS = ['cards', 'groups', 'items'] as const;
type ListField = (typeof LIST_FIELDS)[number];

const getListField = (list: CMSElement): ListField | undefined =>
  LIST_FIELDS.find(field => Array.isArray(list.attributes?.[field]));

/** The entries of a list element, whatever its type calls them. */
export function getEntries(list: CMSElement): unknown[] {
  const field = getListField(list);
  return (field && getAttributes<Record<ListField, unknown[]>>(list)[field]) || [];
}

function getEntryKey(entry: unknown): string | undefined {
  const item = isElement(entry) ? getAction(entry)?.data : entry;
  return isRecord(item) && item['id'] !== undefined ? `${item['type']}.${item['id']}` : undefined;
}

/** Appends to a list, skipping the entries that it has: the same page may be requested twice. */
export function appendEntries(
  list: CMSElement,
  entries: readonly unknown[],
  attributes: object,
): CMSElement {
  const known = getEntries(list);
  const keys = new Set(known.map(getEntryKey));
  keys.delete(undefined);
  const added = entries.filter(entry => !keys.has(getEntryKey(entry)));
  return withAttributes(list, {
    ...attributes,
    [getListField(list) ?? 'items']: [...known, ...added],
  });
}

/** Extends one of a page's lists with the list of the same type in the next page. */
export function appendPage(
  elements: CMSElement[],
  list: CMSElement,
  nextPage: CMSElement[],
): CMSElement[] {
  const field = getListField(list);
  const next = findElement(
    nextPage,
    one => one.$type === list.$type && getListField(one) === field,
  );
  const extended = appendEntries(list, next ? getEntries(next) : [], {
    actions: next?.attributes?.['actions'],
    paging: next?.attributes?.['paging'],
  });
  return replaceElement(elements, list, extended);
}
