import { showActionSheet } from '#/navigation/overlays';
import { ContentActionSheet } from './ContentActionSheet';
import type { SheetItem } from './content/types';

/** Opens the action sheet for one video. */
export function showContentSheet({
  item,
  componentId,
}: {
  item: SheetItem;
  componentId?: string;
}): void {
  showActionSheet(ContentActionSheet, {
    actionSheetTitle: item.title,
    canDragTopEdge: true,
    id: item.id,
    item,
    componentId,
  });
}
