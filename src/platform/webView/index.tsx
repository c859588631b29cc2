import type { Ref } from 'react';
import { View } from 'react-native';
import { WebView as SystemWebView } from 'react-native-webview';
import { isWebUrl } from './isWebUrl';
import type { WebViewProps } from './types';

const ignoreMessage = () => {};

/** An in-app web view. */
export function WebView({
  url,
  scriptBeforeContent,
  renderError,
  style,
  ref,
  ...viewProps
}: WebViewProps) {
  if (!isWebUrl(url)) return <View style={style}>{renderError('')}</View>;
  return (
    <SystemWebView<object>
      {...viewProps}
      allowsInlineMediaPlayback
      contentInsetAdjustmentBehavior="automatic"
      injectedJavaScriptBeforeContentLoaded={scriptBeforeContent}
      onMessage={ignoreMessage}
      ref={ref as Ref<SystemWebView>}
      renderError={(_domain, _code, description) => renderError(description)}
      source={{ uri: url }}
      startInLoadingState
      style={style}
    />
  );
}
