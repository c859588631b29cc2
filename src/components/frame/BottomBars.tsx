import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { isAndroid } from '#/app/deviceType';
import { getEnvironment, isProdEnv } from '#/app/environment';
import type { RootState } from '#/app/rootReducer';
import { ConnectionStateSelector } from '#/app/state/connection/selectors';
import { TestIDs } from '#/app/TestIDs';
import { SizeAnimation } from '#/components/animations/SizeAnimation';
import { Style } from '#/components/Style';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { BottomSpace } from './BottomSpace';
import { ScreenBanner } from './ScreenBanner';

const OFFLINE_DELAY = 400;

interface BottomBarsProps {
  isBottomTab: boolean;
  showOfflineBar: boolean;
  isKeyboardVisible: boolean;
}

/** What stands below a screen's content: being offline, a build that isn't the public one, the mini player's room. */
export function BottomBars({ isBottomTab, showOfflineBar, isKeyboardVisible }: BottomBarsProps) {
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  const isPipActive = useSelector((state: RootState) => state.data.app.isPipActive);
  const isMiniBarVisible = useSelector(
    (state: RootState) => state.data.playerState.isMiniBarVisible,
  );
  if (isAndroid && isPipActive) return null;

  const showsOffline = isOffline && (isBottomTab || showOfflineBar);
  const banner = {
    nullWhenHidden: true,
    skipInitialAnimation: true,
    delay: isMiniBarVisible ? 0 : OFFLINE_DELAY,
    y: Style.SCREEN_BANNER_HEIGHT,
    style: { width: '100%' },
  } as const;
  return (
    <>
      <SizeAnimation {...banner} visible={showsOffline}>
        <ScreenBanner
          text={getLabel(LABELS.noInternetAvailable)}
          testID={TestIDs.CONNECTION_ERROR_TEXT}
        />
      </SizeAnimation>
      <SizeAnimation {...banner} visible={!isProdEnv()}>
        <ScreenBanner text={`${getEnvironment()} Environment - Avoid submission`} />
      </SizeAnimation>
      <SizeAnimation
        duration={0}
        visible={isMiniBarVisible && !isKeyboardVisible}
        y={Style.MINI_BAR_HEIGHT}
      >
        <View style={{ width: '100%', height: Style.MINI_BAR_HEIGHT }} />
      </SizeAnimation>
      <BottomSpace
        visible={!isBottomTab && (showsOffline || isMiniBarVisible)}
        isPrimaryColor={showsOffline && !isMiniBarVisible}
      />
    </>
  );
}
