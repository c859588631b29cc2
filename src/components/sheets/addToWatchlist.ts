import { dispatch } from '#/base/store';
import type { ContentId } from '#/content/types';
import { WatchlistActions } from '#/lists/watchlist/actions';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { showWatchlistSheet } from './showWatchlistSheet';

interface WatchlistWish {
  id: ContentId;
  type: string;
  /** False takes it out. */
  toAdd: boolean;
  watchlists: { systemDefinedType?: string }[];
}

/** One press changes My List; without that feature the viewer chooses one of their own lists. */
export function addToWatchlist({ id, type, toAdd, watchlists }: WatchlistWish): void {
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
