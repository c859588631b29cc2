import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { isAndroid } from '#/base/deviceType';
import { LoggerService } from '#/base/logging/LoggerService';
import { TestIDs } from '#/base/TestIDs';
import { LABELS } from '#/labels/LABELS';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { navigationBar } from '#/navigation/navigationBar';
import { getBackButton } from '#/navigation/presets';
import { Screens } from '#/navigation/Screens';
import type { ImageSource } from '#/platform/image/types';
import { navigation } from '#/platform/navigation';
import { SafeAreaView } from '#/platform/safeArea';
import type { WebViewCommands, WebViewState } from '#/platform/webView/types';
import { ScreenWrapper } from '../frame/ScreenWrapper';
import { saveLoadedPage } from './saveLoadedPage';
import { WebView } from './WebView';

interface BottomTabWebViewProps {
  componentId: string;
  outboundLink: string;
  tabIcon?: ImageSource;
  tabIconName?: string;
  isBottomTab?: boolean;
}

const BACK_BUTTON = 'webviewBackButton';

function useTopBarHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    navigation.getConstants().then(
      ({ topBarHeight }) => setHeight(topBarHeight),
      payload => LoggerService.logError({ message: 'BottomTabWebView', payload }),
    );
  }, []);
  return height;
}

/** A web view as a tab; the top bar's back button navigates the page's history. */
export function BottomTabWebView({
  componentId,
  outboundLink,
  tabIcon,
  tabIconName,
  isBottomTab = true,
}: BottomTabWebViewProps) {
  const page = useRef<WebViewCommands>(null);
  const topBarHeight = useTopBarHeight();

  useEffect(() => {
    const subscription = navigation.bindComponent(componentId, {
      navigationButtonPressed: ({ buttonId }) => {
        if (buttonId === BACK_BUTTON) page.current?.goBack();
      },
    });
    return () => subscription.remove();
  }, [componentId]);

  const showButtons = (state: WebViewState) => {
    saveLoadedPage(state);
    const leftButtons = state.canGoBack
      ? [{ ...getBackButton(), id: BACK_BUTTON }]
      : navigationBar.getLeftButtons(componentId, Screens.BOTTOM_TAB_WEB_VIEW);
    NavigationWrapper.mergeOptions(componentId, { topBar: { leftButtons } });
  };

  return (
    <ScreenWrapper componentId={componentId} isBottomTab={isBottomTab} topbarOverlay={false}>
      <SafeAreaView style={[styles.page, isAndroid && { paddingTop: topBarHeight }]}>
        <WebView
          incognito={false}
          link={outboundLink}
          noResults={{ icon: tabIconName, iconImageSource: tabIcon, title: LABELS.noResults }}
          onNavigationStateChange={showButtons}
          ref={page}
          testID={TestIDs.WEB_BROWSER_SCREEN}
        />
      </SafeAreaView>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, height: '100%' } });
