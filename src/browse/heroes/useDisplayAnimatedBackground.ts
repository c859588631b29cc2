import { useSelector } from 'react-redux';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import type { ConnectionState } from '#/base/state/connection/types';
import type { RootState } from '#/base/store';
import { DependencyManager } from '#/realm/DependencyManager';
import { transformDataWithVideoBackgroundAutoPlay } from './videoBackgroundAutoPlay';

interface AnimatedBackgroundParams {
  userPreferences?: { videoBackgroundAutoPlay?: string };
  isVisible: boolean;
}

interface AnimatedBackgroundConditions extends AnimatedBackgroundParams {
  connectionState: ConnectionState;
  useMobileDataForVideos: boolean;
}

/** Whether a hero preview may play, and whether it has audio. */
export function canDisplayAnimatedBackground({
  connectionState,
  isVisible,
  userPreferences,
  useMobileDataForVideos,
}: AnimatedBackgroundConditions): { hasAudio: boolean; showAnimatedBackground: boolean } {
  const value =
    userPreferences?.videoBackgroundAutoPlay ||
    DependencyManager.getRealmData()?.settings.videoBackgroundAutoPlayDefault;
  const { videoBackground, autoPlayAudio } = transformDataWithVideoBackgroundAutoPlay(value);
  const isNetworkAllowed = connectionState.network.type !== 'cellular' || useMobileDataForVideos;
  return {
    hasAudio: autoPlayAudio,
    showAnimatedBackground: videoBackground && isNetworkAllowed && isVisible,
  };
}

export function useDisplayAnimatedBackground(props: AnimatedBackgroundParams) {
  const connectionState = useSelector(ConnectionStateSelector.getState);
  const useMobileDataForVideos = useSelector(
    (state: RootState) => state.settings.useMobileDataForVideos,
  );
  return canDisplayAnimatedBackground({ ...props, connectionState, useMobileDataForVideos });
}
