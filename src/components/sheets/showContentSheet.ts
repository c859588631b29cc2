import { showActionSheet } from '#/navigation/overlays';
import { ContentActionSheet, type SheetItem } from './ContentActionSheet';

/** Everything that the viewer can do with one video. */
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
