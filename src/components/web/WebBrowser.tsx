import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { ConsentManager } from '#/analytics/ConsentManager';
import { LoggerService } from '#/base/logging/LoggerService';
import type { RootState } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { dismissModal } from '#/navigation/navigate';
import { getBackButton } from '#/navigation/presets';
import { navigation } from '#/platform/navigation';
import { SafeAreaView, useSafeAreaInsets } from '#/platform/safeArea';
import type { WebViewState } from '#/platform/webView/types';
import { Style } from '#/theme/Style';
import { Loader } from '../Loader';
import { saveLoadedPage } from './saveLoadedPage';
import { WebView } from './WebView';
import { webBrowserOptions } from './webBrowserOptions';

interface WebBrowserProps {
  componentId: string;
  link: string;
  incognito?: boolean;
  onNavigationStateChange?: (state: WebViewState, close: () => void) => void;
}

/**
 * The script that passes the user's consent to a page; undefined until known. No page may load
 * before that, so if consent never arrives the browser waits until it is closed.
 */
function useConsentScript(): string | undefined {
  const [script, setScript] = useState('');
  useEffect(() => {
    ConsentManager.getWebViewInjectableParams().then(setScript, payload =>
      LoggerService.logError({ message: 'WebBrowser:consent', payload }),
    );
  }, []);
  return script || !ConsentManager.shouldWaitForWebViewInjectableParams() ? script : undefined;
}

function closeBrowser(componentId: string): void {
  dismissModal(componentId, { withBackwardsNavigation: true });
}

/** The in-app browser. */
export function WebBrowser({
  componentId,
  link,
  incognito,
  onNavigationStateChange,
}: WebBrowserProps) {
  const { bottom } = useSafeAreaInsets();
  const script = useConsentScript();
  const isMiniBarVisible = useSelector(
    (state: RootState) => state.data.playerState.isMiniBarVisible,
  );

  useEffect(() => {
    const subscription = navigation.bindComponent(componentId, {
      navigationButtonPressed: ({ buttonId }) => {
        if (buttonId === getBackButton().id) closeBrowser(componentId);
      },
    });
    return () => subscription.remove();
  }, [componentId]);

  const miniBarInset = isMiniBarVisible ? Style.MINI_BAR_HEIGHT + bottom : 0;
  return (
    <SafeAreaView style={[styles.page, { paddingBottom: miniBarInset }]}>
      {script === undefined ? (
        <Loader />
      ) : (
        <WebView
          incognito={incognito}
          javaScriptEnabled
          link={link}
          onNavigationStateChange={state => {
            saveLoadedPage(state);
            onNavigationStateChange?.(state, () => closeBrowser(componentId));
          }}
          scriptBeforeContent={script}
          testID={TestIDs.WEB_BROWSER_SCREEN}
        />
      )}
    </SafeAreaView>
  );
}

WebBrowser.options = webBrowserOptions;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Style.DARK_BACKGROUND_COLOR },
});
