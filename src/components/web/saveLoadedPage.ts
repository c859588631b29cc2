import { saveE2EJsonData } from '#/base/e2eData';
import type { WebViewState } from '#/platform/webView/types';

/** Tells an automated run where the page has come to rest. */
export function saveLoadedPage(state: WebViewState): void {
  if (!state.loading && !state.canGoForward) saveE2EJsonData('WEB_BROWSER', state);
}
