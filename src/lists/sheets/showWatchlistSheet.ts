import type { ContentId } from '#/content/types';
import { EContentType, isContentTypeVod } from '#/content/vocabulary';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { showActionSheet } from '#/navigation/overlays';
import { LazyActionSheetAddToWatchlist } from './LazyActionSheetAddToWatchlist';
import { LazyActionSheetCreateWatchlist } from './LazyActionSheetCreateWatchlist';

/**
 * Opens the sheet that adds an item to a watchlist, or that creates a watchlist if there is no
 * item.
 */
export function showWatchlistSheet({ id, type }: { id?: ContentId; type?: string } = {}): void {
  showActionSheet(id ? LazyActionSheetAddToWatchlist : LazyActionSheetCreateWatchlist, {
    actionSheetTitle: getLabel(id ? LABELS.addToWatchlist : LABELS.createWatchlist),
    canDragTopEdge: true,
    contentId: id,
    contentType: isContentTypeVod(type) ? EContentType.VOD : type,
  });
}
