import { DeviceInfo } from '#/base/DeviceInfo';
import { isAndroid } from '#/base/deviceType';
import { AppActions } from '#/base/state/app/actions';
import { AppSelectors } from '#/base/state/app/selectors';
import { dispatch, store } from '#/base/store';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { DependencyManager } from '#/realm/DependencyManager';
import { PlayerDisplayType } from '../config/vocabulary';
import { VideoScreenState } from './screenState';
import type { VideoController } from './VideoController';

/** The window regains its size shortly after the player's event. */
const RETURN_DELAY_MS = 10;

const canEnter = (screen: VideoController): boolean =>
  DeviceInfo.isPipSupported === true &&
  !screen.held.get().isCasting &&
  screen.screenState === VideoScreenState.PLAYER;

/** Hides the system bars in picture-in-picture mode and updates the app state. */
export function setPictureInPicture(screen: VideoController, isPipActive: boolean): void {
  // It also ends because the video failed or is over, when it couldn't begin.
  const isDue = isPipActive
    ? canEnter(screen)
    : AppSelectors.getState(store.getState()).isPipActive;
  if (!isDue) return;

  const { componentId, displayType } = screen.props;
  const isFullScreen = displayType === PlayerDisplayType.FULLSCREEN;
  const visible = !isPipActive && !isFullScreen;
  if (isAndroid) {
    NavigationWrapper.mergeOptions(componentId, {
      statusBar: { drawBehind: isFullScreen, visible },
      navigationBar: { visible },
    });
  }
  if (isPipActive) {
    dispatch(AppActions.update({ isPipActive }));
    return;
  }
  setTimeout(() => {
    const backgroundColor = DependencyManager.getRealmData()?.theme.colors.background;
    NavigationWrapper.mergeOptions(componentId, { statusBar: { backgroundColor, animate: true } });
    dispatch(AppActions.update({ isPipActive }));
  }, RETURN_DELAY_MS);
}
