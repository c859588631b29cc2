import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DeviceInfo } from '#/base/DeviceInfo';
import { CLEARTEXT_NOT_PERMITTED } from '#/base/logging/errors';
import { TestIDs } from '#/base/TestIDs';
import { LABELS } from '#/labels/LABELS';
import { WebView as SystemWebView } from '#/platform/webView';
import type { WebViewProps as SystemWebViewProps } from '#/platform/webView/types';
import { DependencyManager } from '#/realm/DependencyManager';
import { Loader } from '../Loader';
import { NoResults, type NoResultsProps } from '../NoResults';
import { useIncognito } from './useIncognito';

interface WebViewProps extends Partial<Omit<SystemWebViewProps, 'url'>> {
  link: string;
  /** Shown when the page fails to load. */
  noResults?: Pick<NoResultsProps, 'icon' | 'iconImageSource' | 'title' | 'description'>;
}

/** Aimed at the site's operator, so it isn't translated. */
const CLEARTEXT_NOTICE: NoResultsProps = {
  title: CLEARTEXT_NOT_PERMITTED,
  description: 'Redirect URLs that use http instead of https are not permitted.',
  ignoreTranslation: true,
};

/** A web view that fills its parent, with loading and error states. */
export function WebView({ link, noResults, incognito = true, ...viewProps }: WebViewProps) {
  const { userAgent = DeviceInfo.userAgent } = DependencyManager.getInstance()?.appSettings ?? {};
  const [attempt, setAttempt] = useState(0);
  const isIncognito = useIncognito(incognito);
  const getErrorProps = (description: string): NoResultsProps => {
    if (description.includes(CLEARTEXT_NOT_PERMITTED)) return CLEARTEXT_NOTICE;
    // An invalid URL has no description, and retrying it can't help.
    if (!description) return {};
    return { title: LABELS.sorrySomethingWentWrong, action: () => setAttempt(attempt + 1) };
  };
  if (isIncognito === undefined) return <Loader />;
  return (
    <SystemWebView
      incognito={isIncognito}
      key={attempt}
      renderError={description => (
        <View style={styles.error} testID={TestIDs.NO_RESULTS_FOUND_TEXT}>
          <NoResults {...noResults} {...getErrorProps(description)} />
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
