import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { isAndroid } from '#/base/deviceType';
import { getEnvironment, isProdEnv } from '#/base/environment';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import type { RootState } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { SizeAnimation } from '#/components/animations/SizeAnimation';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Style } from '#/theme/Style';
import { BottomSpace } from './BottomSpace';
import { ScreenBanner } from './ScreenBanner';

const OFFLINE_DELAY = 400;

interface BottomBarsProps {
  isBottomTab: boolean;
  showOfflineBar: boolean;
  isKeyboardVisible: boolean;
}

/**
 * The bars below a screen's content: offline banner, non-production build banner and mini player
 * spacer.
 */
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
