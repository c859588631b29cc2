import { AppSelectors } from '#/base/state/app/selectors';
import { store } from '#/base/store';
import { blockingOverlays } from '#/platform/navigation/blockingOverlays';
import { VideoSelectors } from '#/player/video/selectors';

/** Whether a pop-up may open by itself: no video is open, and nothing loads or covers the app. */
export function isFree(): boolean {
  const state = store.getState();
  const isVideoOpen = VideoSelectors.getVideoState(state).currentVideo !== undefined;
  return !isVideoOpen && !AppSelectors.getIsAppLoading(state) && !blockingOverlays.isOpen();
}

/** Runs the callback now, or as soon as the app is free for a pop-up. */
export function whenFree(act: () => void): void {
  if (isFree()) {
    act();
    return;
  }
  const check = () => {
    if (!isFree()) return;
    for (const unsubscribe of subscriptions) unsubscribe();
    act();
  };
  const subscriptions = [store.subscribe(check), blockingOverlays.subscribe(check)];
}
