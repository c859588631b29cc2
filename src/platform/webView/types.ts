import type { ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewState {
  url: string;
  loading: boolean;
  canGoBack: boolean;
  canGoForward: boolean;
}

export interface WebViewCommands {
  /** Goes back in the web view's history. */
  goBack(): void;
}

export interface WebViewProps {
  /** Only http(s) URLs are loaded. */
  url: string;
  /** Shares no cookies or storage with the app's other web views. */
  incognito?: boolean;
  userAgent?: string;
  javaScriptEnabled?: boolean;
  /** Injected before the page's own scripts run. */
  scriptBeforeContent?: string;
  onNavigationStateChange?: (state: WebViewState) => void;
  /** Rendered over the page while it loads. */
  renderLoading: () => ReactElement;
  /** Rendered instead of a page that fails to load. */
  renderError: (description: string) => ReactElement;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<WebViewCommands>;
}
