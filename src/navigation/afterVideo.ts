import { store } from '#/base/store';
import { VideoSelectors } from '#/player/video/selectors';

/** Whether a video is open, in whatever size the player has. */
export const isVideoOpen = (): boolean =>
  VideoSelectors.getVideoState(store.getState()).currentVideo !== undefined;

/** Runs it at once, or as soon as the video that is open has been closed. */
export function afterVideo(act: () => void): void {
  if (!isVideoOpen()) {
    act();
    return;
  }
  const stop = store.subscribe(() => {
    if (isVideoOpen()) return;
    stop();
    act();
  });
}
