import { showActionSheet } from '#/navigation/overlays';
import { LazyContentActionSheet } from './LazyContentActionSheet';
import type { SheetItem } from './types';

/** Opens the action sheet for one video. */
export function showContentSheet({
  item,
  componentId,
}: {
  item: SheetItem;
  componentId?: string;
}): void {
  showActionSheet(LazyContentActionSheet, {
    actionSheetTitle: item.title,
    canDragTopEdge: true,
    id: item.id,
    item,
    componentId,
  });
}
