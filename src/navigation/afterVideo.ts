import { store } from '#/base/store';
import { VideoSelectors } from '#/player/video/selectors';

/** Whether a video is open, at any player size. */
export const isVideoOpen = (): boolean =>
  VideoSelectors.getVideoState(store.getState()).currentVideo !== undefined;

/** Runs the callback now, or as soon as the open video is closed. */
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
