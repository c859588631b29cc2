import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { ConsentManager } from '#/analytics/ConsentManager';
import { LoggerService } from '#/base/logging/LoggerService';
import { TestIDs } from '#/base/TestIDs';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { navigationBar } from '#/navigation/navigationBar';
import { navigation } from '#/platform/navigation';
import type { ComponentListener } from '#/platform/navigation/types';
import { WebView as SystemWebView } from '#/platform/webView';
import type { WebViewProps, WebViewState } from '#/platform/webView/types';
import { DependencyManager } from '#/realm/DependencyManager';
import { MemoryStorageProvider } from '#/realm/storage/MemoryStorageProvider';
import { AuthenticationActions } from '#/session/authentication/actions';
import { flushPromises } from '#/testing/flushPromises';
import { setupTestApp } from '#/testing/setupTestApp';
import { BottomTabWebView } from './BottomTabWebView';
import { WebBrowser } from './WebBrowser';
import { WebView } from './WebView';

const mockGoBack = jest.fn();
const mockLoad = jest.fn<string | undefined, []>();
jest.mock('#/platform/webView', () => ({
  WebView: ({ ref, renderError }: WebViewProps) => {
    const { useImperativeHandle, useState } = require('react');
    useImperativeHandle(ref, () => ({ goBack: mockGoBack }));
    const [error] = useState(mockLoad);
    return error === undefined ? null : renderError(error);
  },
}));
jest.mock('../frame/ScreenWrapper', () => ({
  ScreenWrapper: ({ children }: { children: unknown }) => children,
}));

const listeners: ComponentListener[] = [];
jest.spyOn(navigation, 'bindComponent').mockImplementation((_, listener) => {
  listeners.push(listener);
  return { remove: () => void listeners.splice(listeners.indexOf(listener), 1) };
});
jest.spyOn(LoggerService, 'logError').mockResolvedValue(undefined as never);

const link = 'https://vantor.example/page';
const getPage = () => screen.UNSAFE_getByType(SystemWebView).props as WebViewProps;
const nextTurns = () => act(flushPromises);

it('is incognito by default', () => {
  setupTestApp().render(<WebView incognito={undefined} link={link} />);
  expect(getPage()).toMatchObject({ url: link, incognito: true });
});

/** Renders with a device of its own, unless given one that was in use before. */
function setup(element: ReactElement, storageService = new MemoryStorageProvider(), sub?: string) {
  const { render, store } = setupTestApp();
  Object.assign(DependencyManager.instance ?? {}, { storageService });
  if (sub)
    store.dispatch(AuthenticationActions.updateSession({ tokens: {}, user: { sub, rpd: {} } }));
  render(element);
  return nextTurns();
}

it("opens a page with the app's cookies for the first member only, who may sign in to it", async () => {
  const storage = new MemoryStorageProvider();
  const page = <WebView incognito={false} link={link} />;
  const seen: unknown[] = [];
  for (const member of [undefined, 'ann', undefined, 'bob', 'ann']) {
    await setup(page, storage, member);
    seen.push(getPage().incognito);
    screen.unmount();
  }
  expect(seen).toEqual([false, false, true, true, false]);
});

it.each([
  ['net::ERR_FAILED', 'Sorry, something went wrong.'],
  ['net::ERR_CLEARTEXT_NOT_PERMITTED', 'CLEARTEXT_NOT_PERMITTED'],
])('shows why a page failed to load (%s)', (description, text) => {
  mockLoad.mockReturnValueOnce(description);
  setupTestApp().render(<WebView link={link} noResults={{ title: 'noResults' }} />);
  expect(screen.getByTestId(TestIDs.NO_RESULTS_FOUND_TEXT)).toBeTruthy();
  expect(screen.getByText(text)).toBeTruthy();
});

it('reloads a failed page on retry', () => {
  mockLoad.mockReturnValueOnce('net::ERR_FAILED');
  setupTestApp().render(<WebView link={link} />);
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }));
  expect(screen.queryByTestId(TestIDs.NO_RESULTS_FOUND_TEXT)).toBeNull();
});

it('shows a back button while the page of a tab has history, and the tab buttons otherwise', async () => {
  const own = [{ id: 'sideMenuButton' }];
  jest.spyOn(navigationBar, 'getLeftButtons').mockReturnValue(own as never);
  const mergeOptions = jest.spyOn(NavigationWrapper, 'mergeOptions').mockReturnValue();
  await setup(<BottomTabWebView componentId="tab" outboundLink={link} />);
  const getButtons = (canGoBack: boolean) => {
    const state: WebViewState = { url: link, loading: false, canGoForward: false, canGoBack };
    getPage().onNavigationStateChange?.(state);
    return mergeOptions.mock.lastCall?.[1].topBar?.leftButtons;
  };
  expect(getPage().incognito).toBe(false);
  expect(getButtons(true)).toMatchObject([{ id: 'webviewBackButton' }]);
  for (const { navigationButtonPressed } of listeners) {
    navigationButtonPressed?.({ buttonId: 'webviewBackButton', componentId: 'tab' });
  }
  expect(mockGoBack).toHaveBeenCalledTimes(1);
  expect(getButtons(false)).toBe(own);
});

describe('WebBrowser', () => {
  const mustWait = jest.spyOn(ConsentManager, 'shouldWaitForWebViewInjectableParams');
  const getScript = jest.spyOn(ConsentManager, 'getWebViewInjectableParams');

  it.each([
    ['loads at once where nobody asks for consent', false, async () => '', ''],
    ['hands the page the consent before it loads', true, async () => 'consent()', 'consent()'],
    ['loads nothing while the consent is unknown', true, async () => '', undefined],
    [
      'loads nothing where the consent can not be had',
      true,
      async () => Promise.reject(),
      undefined,
    ],
  ])('%s', async (_, waits, script, expected) => {
    mustWait.mockReturnValue(waits);
    getScript.mockImplementation(script);
    setupTestApp().render(<WebBrowser componentId="browser" link={link} />);
    if (waits) expect(screen.UNSAFE_queryByType(SystemWebView)).toBeNull();
    await nextTurns();
    const page = screen.UNSAFE_queryByType(SystemWebView);
    expect(page?.props.scriptBeforeContent).toBe(expected);
  });
});
