import { useEffect, useRef } from 'react';
import { TestIDs } from '#/base/TestIDs';
import { LABELS } from '#/labels/LABELS';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { navigationBar } from '#/navigation/navigationBar';
import { getBackButton } from '#/navigation/presets';
import { Screens } from '#/navigation/Screens';
import type { ImageSource } from '#/platform/image/types';
import { navigation } from '#/platform/navigation';
import type { WebViewCommands, WebViewState } from '#/platform/webView/types';
import { saveLoadedPage } from './saveLoadedPage';
import { WebView } from './WebView';
import { WebViewScreen } from './WebViewScreen';

interface BottomTabWebViewProps {
  componentId: string;
  outboundLink: string;
  tabIcon?: ImageSource;
  tabIconName?: string;
  isBottomTab?: boolean;
}

const BACK_BUTTON = 'webviewBackButton';

/** A web view as a tab; the top bar's back button navigates the page's history. */
export function BottomTabWebView({
  componentId,
  outboundLink,
  tabIcon,
  tabIconName,
  isBottomTab = true,
}: BottomTabWebViewProps) {
  const page = useRef<WebViewCommands>(null);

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
    <WebViewScreen componentId={componentId} isBottomTab={isBottomTab}>
      <WebView
        incognito={false}
        link={outboundLink}
        noResults={{ icon: tabIconName, iconImageSource: tabIcon, title: LABELS.noResults }}
        onNavigationStateChange={showButtons}
        ref={page}
        testID={TestIDs.WEB_BROWSER_SCREEN}
      />
    </WebViewScreen>
  );
}
