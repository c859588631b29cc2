import { AppSelectors } from '#/base/state/app/selectors';
import { store } from '#/base/store';
import { navigation } from '#/platform/navigation';
import { isAppCovered } from '#/platform/navigation/isAppCovered';
import { VideoSelectors } from '#/player/video/selectors';

/** Whether a pop-up may open by itself: no video is open, and nothing loads or covers the app. */
export function isFree(): boolean {
  const state = store.getState();
  const isVideoOpen = VideoSelectors.getVideoState(state).currentVideo !== undefined;
  return !isVideoOpen && !AppSelectors.getIsAppLoading(state) && !isAppCovered();
}

/** Runs the callback now, or as soon as the app is free for a pop-up. */
export function whenFree(act: () => void): void {
  if (isFree()) {
    act();
    return;
  }
  const check = () => {
    if (!isFree()) return;
    unsubscribe();
    commands.remove();
    act();
  };
  const unsubscribe = store.subscribe(check);
  // Also when an overlay changes its options: the player's stays open, but lets touches through.
  const commands = navigation.onCommandCompleted(check);
}
