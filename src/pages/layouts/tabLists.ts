import { getDeviceType } from '#/base/deviceType';
import type { ContentItem } from '#/content/types';
import { isRecord } from '#/lib/isRecord';
import type { CMSElement } from '#/uikit/elements/types';
import { ElementType } from '#/uikit/elements/vocabulary';
import { getAttributes, isElement, withAttributes } from '../engine/elements';
import type { ListAttributes } from '../view/types';

export interface TabList extends ListAttributes {
  items: (CMSElement | ContentItem)[];
}

/** A row of a list page: a page element, or a content item with the list that it is in. */
export type ListRow =
  | { key: string; element: CMSElement }
  | { key: string; item: ContentItem; index: number; list: ListAttributes };

export function filterVisibleViewElementsByDevice({ style }: CMSElement): boolean {
  const own = style?.[getDeviceType()];
  return !isRecord(own) || own['display'] !== 'none';
}

export const normalizeTabList = (list: CMSElement): CMSElement =>
  withAttributes(list, { items: list.attributes?.['items'] ?? list.attributes?.['cards'] });

/** The tab that a page starts on. */
export function getFirstTab(elements: readonly CMSElement[] = []): string | undefined {
  const lists = elements.filter(({ $zone }) => $zone === 'list');
  return getAttributes<TabList>(lists.find(filterVisibleViewElementsByDevice)).tab;
}

/** The lists of the selected tab, or else the first list. */
export function getListsOfTab(lists: CMSElement[], selectedTab?: string): CMSElement[] {
  const own = lists.filter(list => getAttributes<TabList>(list).tab === selectedTab);
  return own.length ? own : lists.slice(0, 1);
}

/** A single list contributes its items. Among several, only buckets do; others are one row each. */
export function getRows(lists: CMSElement[]): ListRow[] {
  return lists.flatMap((element, position): ListRow[] => {
    const { items = [], ...list } = getAttributes<TabList>(element);
    const prefix = `${list.tab}-${position}`;
    const isBucket = element.$type === ElementType.BUCKET;
    if (!isBucket && lists.length > 1) return [{ key: prefix, element }];
    return items.flatMap((item, index): ListRow[] => {
      if (isElement(item))
        return isBucket ? [] : [{ key: `${prefix}-section-${index}`, element: item }];
      return isBucket ? [{ key: `${prefix}-${item.type}-${item.id}`, item, index, list }] : [];
    });
  });
}
