import Constants from 'expo-constants';
import type { Ref } from 'react';
import { Platform, View } from 'react-native';
import { WebView as SystemWebView } from 'react-native-webview';
import { links } from '../links';
import { isWebUrl } from './isWebUrl';
import { ALL_ORIGINS, isFrameUrl, openExternally } from './openExternally';
import type { WebViewProps } from './types';
import { useProcessRestart } from './useProcessRestart';

const ignoreMessage = () => {};

const ownSchemes = [Constants.expoConfig?.scheme ?? []].flat().join('|');
/** The app's only link that its pages may follow: it can do no more than sign the user out. */
const WEB_ACTION = new RegExp(`^(?:${ownSchemes})://webAction/?(?:\\?|$)`, 'i');

function shouldLoad({ url, isTopFrame }: { url: string; isTopFrame?: boolean }): boolean {
  if (isTopFrame === false) return isFrameUrl(url);
  if (isWebUrl(url) || url === 'about:blank') return true;
  if (WEB_ACTION.test(url)) links.open(url).catch(() => {});
  else openExternally(url);
  return false;
}

/** An in-app web view. It follows no links of other schemes, which could sign a user in. */
export function WebView({
  url,
  scriptBeforeContent,
  renderError,
  style,
  ref,
  ...viewProps
}: WebViewProps) {
  const { key, pageUrl, listeners } = useProcessRestart(url);
  if (!isWebUrl(url)) return <View style={style}>{renderError('')}</View>;
  return (
    <SystemWebView<object>
      {...viewProps}
      {...listeners}
      key={key}
      allowsInlineMediaPlayback
      contentInsetAdjustmentBehavior="automatic"
      injectedJavaScriptBeforeContentLoaded={scriptBeforeContent}
      onMessage={ignoreMessage}
      // Without a listener, Android's new windows follow links of any scheme.
      onOpenWindow={
        Platform.OS === 'android'
          ? ({ nativeEvent }) => openExternally(nativeEvent.targetUrl)
          : undefined
      }
      onShouldStartLoadWithRequest={shouldLoad}
      originWhitelist={ALL_ORIGINS}
      ref={ref as Ref<SystemWebView>}
      renderError={(_domain, _code, description) => renderError(description)}
      source={{ uri: isWebUrl(pageUrl) ? pageUrl : url }}
      startInLoadingState
      style={style}
    />
  );
}
