import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BridgeWebViewProps } from './bridgeTypes';
import { getSandboxFlags } from './getSandboxFlags';
import { parseWebUrl } from './parseWebUrl';
import { withoutCredentials } from './withoutCredentials';

/** A frame whose colour scheme differs from its page's gets an opaque background. */
const frameStyle = { flex: 1, minHeight: 0, width: '100%', border: 0, colorScheme: 'light' };

/**
 * A sandboxed, transparent iframe. The browser doesn't let the app veto a frame's navigation, so a
 * page that leaves its origin stays in the frame, cut off from the bridge.
 */
export function BridgeWebView({
  url,
  onMessage,
  onLoad,
  incognito = false,
  isInert = false,
  style,
  testID,
  ref,
}: BridgeWebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const page = parseWebUrl(url);
  const origin = page?.origin;

  useImperativeHandle(ref, () => {
    const post = (text: string) => {
      if (origin) frame.current?.contentWindow?.postMessage(text, origin);
    };
    return { post, call: (name, value) => post(JSON.stringify({ call: name, value })) };
  }, [origin]);

  const handleMessage = useEffectEvent((event: MessageEvent) => {
    const isOwnFrame = !!event.source && event.source === frame.current?.contentWindow;
    if (isOwnFrame && event.origin === origin && typeof event.data === 'string') {
      onMessage?.(event.data);
    }
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => handleMessage(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  return (
    <View style={[styles.fill, style]} testID={testID}>
      {page && (
        <iframe
          {...(incognito && withoutCredentials)}
          inert={isInert}
          key={url}
          onLoad={onLoad}
          ref={frame}
          referrerPolicy="strict-origin-when-cross-origin"
          sandbox={getSandboxFlags(url)}
          src={url}
          style={frameStyle}
          title={page.hostname}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
