import { dispatch } from '#/base/store';
import type { ContentId } from '#/content/types';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { WatchlistActions } from '../watchlist/actions';
import { showWatchlistSheet } from './showWatchlistSheet';

interface WatchlistToggle {
  id: ContentId;
  type: string;
  /** False removes the item. */
  toAdd: boolean;
  watchlists: { systemDefinedType?: string }[];
}

/**
 * Toggles the item in My List; without that feature, lets the user pick one of their watchlists.
 */
export function addToWatchlist({ id, type, toAdd, watchlists }: WatchlistToggle): void {
  if (!SupportedFeatures.dynamic.enableMyList) {
    showWatchlistSheet({ id, type });
    return;
  }
  const [watchlist] = watchlists;
  if (!watchlist) return;
  const { systemDefinedType } = watchlist;
  dispatch(
    toAdd
      ? WatchlistActions.addContentRequest({
          systemDefinedType,
          content: [{ contentType: type, id: String(id) }],
        })
      : WatchlistActions.removeContentRequest({
          systemDefinedType,
          contentId: id,
          contentType: type,
        }),
  );
}
