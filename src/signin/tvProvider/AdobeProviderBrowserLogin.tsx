import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { Loader } from '#/components/Loader';
import { WebView } from '#/components/web/WebView';
import { dismissModal } from '#/navigation/navigate';
import { useBackPress } from '#/platform/backPress/useBackPress';
import { getScreenPosition } from '#/platform/navigation/getScreenPosition';
import type { WebViewCommands, WebViewState } from '#/platform/webView/types';
import type { AuthenticationProvider } from '#/session/types';
import { useBackgroundColor } from '#/theme/useBackgroundColor';
import { adobeProviderBrowserLoginOptions } from './screenOptions';
import { signInWithTvProvider } from './signInWithTvProvider';
import { useTopBarButtons } from './useTopBarButtons';

interface AdobeProviderBrowserLoginProps {
  componentId: string;
  /** The TV provider's sign-in page. */
  adobeUrl: string;
  /** The TV provider's id. */
  mvpd: string;
  provider: AuthenticationProvider;
  redirectUrl?: string;
}

/** A TV provider's sign-in page. On success the app restarts, which removes this screen. */
export function AdobeProviderBrowserLogin({
  componentId,
  adobeUrl,
  mvpd,
  provider,
  redirectUrl,
}: AdobeProviderBrowserLoginProps) {
  const backgroundColor = useBackgroundColor();
  const webView = useRef<WebViewCommands>(null);
  const canGoBack = useRef(false);
  const hasStarted = useRef(false);
  const [isExchanging, setExchanging] = useState(false);

  const close = () => {
    // The user may have closed it during the exchange.
    if (getScreenPosition(componentId).isInModal) dismissModal(componentId);
  };
  const goBack = () => {
    if (canGoBack.current && !hasStarted.current) webView.current?.goBack();
    else close();
  };
  useTopBarButtons(componentId, { back: goBack, close });
  useBackPress(goBack);

  const handleNavigation = async (state: WebViewState) => {
    canGoBack.current = state.canGoBack;
    // An exact match only: a prefix would also accept a page that merely looks like the redirect.
    if (!state.url || state.url !== redirectUrl || hasStarted.current) return;
    hasStarted.current = true;
    setExchanging(true);
    if (!(await signInWithTvProvider(provider, mvpd))) close();
  };

  return (
    <View style={styles.screen} testID={TestIDs.LOGIN_ADOBE_SCREEN}>
      <WebView link={adobeUrl} onNavigationStateChange={handleNavigation} ref={webView} />
      {isExchanging && <Loader style={{ backgroundColor }} />}
    </View>
  );
}
AdobeProviderBrowserLogin.options = adobeProviderBrowserLoginOptions;

const styles = StyleSheet.create({ screen: { flex: 1 } });
