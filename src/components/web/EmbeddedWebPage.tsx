import { ScreenWrapper } from '../frame/ScreenWrapper';
import { WebView } from './WebView';

/** A web page as a screen. */
export function EmbeddedWebPage({ componentId, link }: { componentId: string; link: string }) {
  return (
    <ScreenWrapper componentId={componentId}>
      <WebView link={link} />
    </ScreenWrapper>
  );
}
