import { act } from '@testing-library/react-native';
import * as alerts from '#/components/alerts/alerts';
import type { WebViewProps } from '#/platform/webView/types';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { AdobeActions } from '#/session/adobe/actions';
import type { SessionTokens } from '#/session/types';
import { setupTestApp } from '#/testing/setupTestApp';
import { AdobeProviderBrowserLogin } from './AdobeProviderBrowserLogin';

const REDIRECT = 'https://tv.example/done';
const mockWebView = jest.fn((_props: WebViewProps) => null);
jest.mock('#/platform/webView', () => ({ WebView: (props: WebViewProps) => mockWebView(props) }));

const visit = (url: string) =>
  act(async () => {
    const state = { url, loading: false, canGoBack: false, canGoForward: false };
    mockWebView.mock.lastCall?.[0].onNavigationStateChange?.(state);
  });

afterEach(() => jest.restoreAllMocks());

it.each<[string, SessionTokens, number]>([
  ['an incomplete pair', { authorisationToken: 'a' }, 0],
  ['a pair that is not stored', { authorisationToken: 'a', refreshToken: 'r' }, 1],
])('exchanges once, on the exact redirect, and alerts on %s', async (_name, tokens, writes) => {
  const exchange = jest
    .spyOn(AdobeActions, 'loginWithAdobeDcr')
    .mockReturnValue(async () => tokens);
  const updateTokens = jest.spyOn(AuthenticationManager, 'updateTokens').mockResolvedValue();
  jest
    .spyOn(AuthenticationManager, 'getTokens')
    .mockResolvedValue({ authorisationToken: 'old', refreshToken: 'old' });
  const alert = jest.spyOn(alerts, 'callErrorAlert').mockReturnValue('');
  setupTestApp().render(
    <AdobeProviderBrowserLogin
      adobeUrl="https://tv.example/start"
      componentId="login"
      mvpd="brisa"
      provider={{ name: 'ADOBE_DCR' }}
      redirectUrl={REDIRECT}
    />,
  );
  await visit(`${REDIRECT}?code=1`);
  await visit(`${REDIRECT}/`);
  expect(exchange).not.toHaveBeenCalled();
  await visit(REDIRECT);
  await visit(REDIRECT);
  expect(exchange).toHaveBeenCalledTimes(1);
  expect(updateTokens).toHaveBeenCalledTimes(writes);
  expect(alert).toHaveBeenCalledTimes(1);
});
