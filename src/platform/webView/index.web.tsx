import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { getSandboxFlags } from './getSandboxFlags';
import { isWebUrl } from './isWebUrl';
import type { WebViewProps } from './types';
import { withoutCredentials } from './withoutCredentials';

/**
 * The browser hides an iframe's location, so a page announces it by posting
 * `{ type: 'navigation', url }` to its parent. It can only announce a URL of its own origin.
 */
function getAnnouncedUrl({ data, origin }: MessageEvent): string | undefined {
  const { type, url } = Object(data) as Record<string, unknown>;
  if (type !== 'navigation' || typeof url !== 'string' || !isWebUrl(url)) return undefined;
  try {
    return new URL(url).origin === origin ? url : undefined;
  } catch {
    return undefined;
  }
}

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
  const frame = useRef<HTMLIFrameElement>(null);
  const reportUrl = (url: string) =>
    onNavigationStateChange?.({ url, loading: false, canGoBack: false, canGoForward: false });
  const handleMessage = useEffectEvent((event: MessageEvent) => {
    if (!event.source || event.source !== frame.current?.contentWindow) return;
    const announced = getAnnouncedUrl(event);
    if (announced) reportUrl(announced);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => handleMessage(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);
  if (!isWebUrl(url)) return <View style={style}>{renderError('')}</View>;
  const isLoaded = loadedUrl === url;
  // Pages assume a white canvas, which would flash behind the loader if it were always set.
  const backgroundColor = isLoaded ? 'white' : 'transparent';
  return (
    <View style={style} testID={testID}>
      <iframe
        {...(incognito && withoutCredentials)}
        allow="fullscreen; encrypted-media"
        key={url}
        onLoad={() => {
          setLoadedUrl(url);
          reportUrl(url);
        }}
        ref={frame}
        referrerPolicy="strict-origin-when-cross-origin"
        sandbox={getSandboxFlags(url)}
        src={url}
        style={{ flex: 1, width: '100%', border: 0, backgroundColor }}
        title={new URL(url).hostname}
      />
      {!isLoaded && renderLoading()}
    </View>
  );
}
