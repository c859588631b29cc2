import { WebView } from './WebView';
import { WebViewScreen } from './WebViewScreen';

/** A web page as a screen. */
export function EmbeddedWebPage({ componentId, link }: { componentId: string; link: string }) {
  return (
    <WebViewScreen componentId={componentId}>
      <WebView link={link} />
    </WebViewScreen>
  );
}
