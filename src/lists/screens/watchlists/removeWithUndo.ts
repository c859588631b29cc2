import { AppSelectors } from '#/base/state/app/selectors';
import { dispatch, store } from '#/base/store';
import { callErrorAlert } from '#/components/alerts/alerts';
import { showUndoOverlay } from '#/navigation/overlays';
import { WatchlistActions } from '../../watchlist/actions';
import { WatchlistSelectors } from '../../watchlist/selectors';
import type { PendingRemoval } from '../../watchlist/types';

/** Hides an item at once and removes it when its snackbar closes, even if the screen is gone. */
export function removeWithUndo(removal: PendingRemoval, title?: string): void {
  let isSettled = false;
  const settleWith = (outcome: () => void) => () => {
    if (isSettled) return;
    isSettled = true;
    unsubscribe();
    outcome();
  };
  const release = () => void dispatch(WatchlistActions.releaseRemoval(removal));

  const commit = settleWith(() => {
    // After a purge, the request would be sent on behalf of another user or profile.
    const { pendingRemovals } = WatchlistSelectors.getNormalizedState(store.getState());
    if (!pendingRemovals.includes(removal)) return;
    dispatch(
      WatchlistActions.removeContentRequest({
        ...removal,
        callback: release,
        onError: error => {
          release();
          callErrorAlert(error, 'watchlist');
        },
      }),
    );
  });
  // The splash is shown before a sign-out or a profile switch, which purge the removal.
  const unsubscribe = store.subscribe(() => {
    if (AppSelectors.getState(store.getState()).showSplashOverlay) commit();
  });

  dispatch(WatchlistActions.holdRemoval(removal));
  showUndoOverlay(settleWith(release), 1, commit, title);
}
