import { StyleSheet, View } from 'react-native';
import { DeviceInfo } from '#/base/DeviceInfo';
import { CLEARTEXT_NOT_PERMITTED } from '#/base/logging/errors';
import { TestIDs } from '#/base/TestIDs';
import { WebView as SystemWebView } from '#/platform/webView';
import type { WebViewProps as SystemWebViewProps } from '#/platform/webView/types';
import { DependencyManager } from '#/realm/DependencyManager';
import { Loader } from '../Loader';
import { NoResults, type NoResultsProps } from '../NoResults';

interface WebViewProps extends Partial<Omit<SystemWebViewProps, 'url'>> {
  link: string;
  /** What stands in the place of a page that can't be loaded. */
  noResults?: Pick<NoResultsProps, 'icon' | 'iconImageSource' | 'title' | 'description'>;
}

/** Meant for whoever runs the page, so it comes in one language. */
const CLEARTEXT_NOTICE: NoResultsProps = {
  title: CLEARTEXT_NOT_PERMITTED,
  description: 'Redirect URLs that use http instead of https are not permitted.',
  ignoreTranslation: true,
};

/** A web page that fills its place, with a loader before it and a word when it fails. */
export function WebView({ link, noResults, incognito = true, ...viewProps }: WebViewProps) {
  const { userAgent = DeviceInfo.userAgent } = DependencyManager.getInstance()?.appSettings ?? {};
  return (
    <SystemWebView
      incognito={incognito}
      renderError={description => (
        <View style={styles.error} testID={TestIDs.NO_RESULTS_FOUND_TEXT}>
          <NoResults
            {...noResults}
            {...(description.includes(CLEARTEXT_NOT_PERMITTED) && CLEARTEXT_NOTICE)}
          />
        </View>
      )}
      renderLoading={() => <Loader />}
      style={styles.page}
      url={link}
      userAgent={userAgent}
      {...viewProps}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', height: '100%', marginBottom: 0 },
  error: { ...StyleSheet.absoluteFill, zIndex: 1 },
});
