import type { ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewState {
  url: string;
  loading: boolean;
  canGoBack: boolean;
  canGoForward: boolean;
}

export interface WebViewCommands {
  /** One step back in the page's own history. */
  goBack(): void;
}

export interface WebViewProps {
  /** Only the addresses of web pages are loaded. */
  url: string;
  /** Shares no cookies and no storage with the application's other pages. */
  incognito?: boolean;
  userAgent?: string;
  javaScriptEnabled?: boolean;
  /** Runs in the page before its own scripts do. */
  scriptBeforeContent?: string;
  onNavigationStateChange?: (state: WebViewState) => void;
  /** Stands over the page until it is there. */
  renderLoading: () => ReactElement;
  /** Stands in the place of a page that can't be loaded. */
  renderError: (description: string) => ReactElement;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<WebViewCommands>;
}
