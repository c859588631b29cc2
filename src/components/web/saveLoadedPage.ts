import { saveE2EJsonData } from '#/base/e2eData';
import type { WebViewState } from '#/platform/webView/types';

/** Records the loaded page for end-to-end tests. */
export function saveLoadedPage(state: WebViewState): void {
  if (!state.loading && !state.canGoForward) saveE2EJsonData('WEB_BROWSER', state);
}
