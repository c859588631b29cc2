import { useSelector } from 'react-redux';
import type { RootState } from '#/base/store';
import { HeartbeatSelectors } from '#/content/heartbeats/selectors';
import { contentKey } from '#/content/transformers/normalizeContent';
import type { ContentId, ContentItem } from '#/content/types';
import { WatchlistSelectors } from '../../watchlist/selectors';
import { removeWithUndo } from './removeWithUndo';

/** A watchlist without the items that are being removed, and the function that removes one. */
export function useUndoList(watchlistExternalId: ContentId) {
  const stored = useSelector((state: RootState) =>
    WatchlistSelectors.getWatchlistById(
      state,
      watchlistExternalId,
      HeartbeatSelectors.getHeartbeatState(state),
    ),
  );
  const { pendingRemovals } = useSelector(WatchlistSelectors.getNormalizedState);
  const hiddenKeys = pendingRemovals
    .filter(removal => String(removal.watchlistExternalId) === String(watchlistExternalId))
    .map(({ contentType, contentId }) => contentKey(contentType, contentId));
  const isShown = ({ type, id }: ContentItem) => !hiddenKeys.includes(contentKey(type, id));

  const watchlist = stored && {
    ...stored,
    content: stored.content?.filter(isShown),
    currentVod: stored.currentVod && isShown(stored.currentVod) ? stored.currentVod : undefined,
  };
  const undoableDelete = (contentId: ContentId, contentType?: string) => {
    if (contentType) removeWithUndo({ watchlistExternalId, contentType, contentId });
  };
  return { watchlist, undoableDelete };
}
