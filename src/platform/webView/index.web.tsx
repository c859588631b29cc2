import { useImperativeHandle, useState } from 'react';
import { View } from 'react-native';
import { isWebUrl } from './isWebUrl';
import type { WebViewProps } from './types';

/** Not among them: to lead the application's own page elsewhere. */
const RIGHTS = 'allow-forms allow-modals allow-popups allow-popups-to-escape-sandbox allow-scripts';

/** A page keeps its cookies and storage, unless they are the application's own. */
function getRights(url: string): string {
  const isForeign = new URL(url).origin !== window.location.origin;
  return isForeign ? `${RIGHTS} allow-same-origin` : RIGHTS;
}

/** Understood by browsers that can give a frame a storage that ends with it. */
const withoutCredentials: object = { credentialless: '' };

/**
 * A web page in a frame of its own, which can reach nothing of the application. The browser keeps
 * the frame's history together with the page's, lets nothing run in it and tells of no failures.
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
        sandbox={getRights(url)}
        src={url}
        style={{ flex: 1, width: '100%', border: 0, backgroundColor: 'white' }}
        title={new URL(url).hostname}
      />
      {loadedUrl !== url && renderLoading()}
    </View>
  );
}
