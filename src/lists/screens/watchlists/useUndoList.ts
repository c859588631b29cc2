import { useSelector } from 'react-redux';
import type { RootState } from '#/base/store';
import { HeartbeatSelectors } from '#/content/heartbeats/selectors';
import { contentKey } from '#/content/transformers/normalizeContent';
import type { ContentId, ContentItem } from '#/content/types';
import { isContentVod, WatchStatus } from '#/content/vocabulary';
import { WatchlistSelectors } from '../../watchlist/selectors';
import { removeWithUndo } from './removeWithUndo';

/** Stands in for the API's choice until the removal is sent. Only that choice has a status. */
function getNextVideo(content?: readonly ContentItem[]): ContentItem | undefined {
  const video = content?.find(isContentVod);
  if (!video) return undefined;
  const { IN_PROGRESS, NOT_AVAILABLE } = WatchStatus;
  const watchStatus = video.watchStatus ?? (video.watchProgress ? IN_PROGRESS : NOT_AVAILABLE);
  return { ...video, watchStatus };
}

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

  const { currentVod } = stored ?? {};
  const content = stored?.content?.filter(isShown);
  const watchlist = stored && {
    ...stored,
    content,
    // Without the button that plays it, all rows would move up.
    currentVod: currentVod && !isShown(currentVod) ? getNextVideo(content) : currentVod,
  };
  const undoableDelete = (contentId: ContentId, contentType?: string) => {
    if (!contentType) return;
    const removedKey = contentKey(contentType, contentId);
    const removed = stored?.content?.find(({ type, id }) => contentKey(type, id) === removedKey);
    removeWithUndo({ watchlistExternalId, contentType, contentId }, removed?.title);
  };
  return { watchlist, undoableDelete };
}
