import { useImperativeHandle, useState } from 'react';
import { View } from 'react-native';
import { isWebUrl } from './isWebUrl';
import type { WebViewProps } from './types';

/** Deliberately omits `allow-top-navigation`. */
const RIGHTS = 'allow-forms allow-modals allow-popups allow-popups-to-escape-sandbox allow-scripts';

/** A page keeps access to its cookies and storage, unless it shares the app's origin. */
function getSandboxFlags(url: string): string {
  const isForeign = new URL(url).origin !== window.location.origin;
  return isForeign ? `${RIGHTS} allow-same-origin` : RIGHTS;
}

/** Gives the iframe ephemeral storage in browsers that support it. */
const withoutCredentials: object = { credentialless: '' };

/**
 * A sandboxed iframe with no access to the app. The browser merges its history with the page's,
 * allows no script injection and reports no load errors.
 */
export function WebView({
  url,
  incognito = false,
  onNavigationStateChange,
  renderLoading,
  renderError,
  style,
  testID,
  ref,
}: WebViewProps) {
  const [loadedUrl, setLoadedUrl] = useState<string>();
  useImperativeHandle(ref, () => ({ goBack: () => {} }), []);
  if (!isWebUrl(url)) return <View style={style}>{renderError('')}</View>;
  return (
    <View style={style} testID={testID}>
      <iframe
        {...(incognito && withoutCredentials)}
        allow="fullscreen; encrypted-media"
        key={url}
        onLoad={() => {
          setLoadedUrl(url);
          onNavigationStateChange?.({ url, loading: false, canGoBack: false, canGoForward: false });
        }}
        referrerPolicy="strict-origin-when-cross-origin"
        sandbox={getSandboxFlags(url)}
        src={url}
        style={{ flex: 1, width: '100%', border: 0, backgroundColor: 'white' }}
        title={new URL(url).hostname}
      />
      {loadedUrl !== url && renderLoading()}
    </View>
  );
}
