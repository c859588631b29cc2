import { act, screen } from '@testing-library/react-native';
import type { RefObject } from 'react';
import { StyleSheet } from 'react-native';
import type { BridgeWebViewProps } from '#/platform/webView/bridgeTypes';
import { DependencyManager } from '#/realm/DependencyManager';
import { setupTestApp } from '#/testing/setupTestApp';
import { PluginManager } from '../PluginManager';
import { EmbetWebView } from './EmbetWebView';
import { PluginWebView } from './PluginWebView';

const mockCall = jest.fn();
jest.mock('#/platform/webView/BridgeWebView', () => ({
  BridgeWebView({ ref, ...props }: BridgeWebViewProps & { ref: RefObject<unknown> }) {
    ref.current = { call: mockCall };
    return require('react').createElement('BridgeWebView', props);
  },
}));

const getPage = () => screen.getByTestId('bettingOverlayPage').props;
const send = (text: string) => act(() => getPage()['onMessage'](text));

it.each([
  [true, true, EmbetWebView],
  ['ENABLED', true, EmbetWebView],
  ['DISABLED', true, undefined],
  [true, false, undefined],
])('with enableEmBet %p and isLive %p the overlay is %p', (enableEmBet, isLive, component) => {
  setupTestApp();
  Object.assign(DependencyManager.instance ?? {}, {
    appSettings: { enableEmBet, emBetClientId: 'c' },
  });
  expect(PluginManager.getPlugin({ isLive, videoId: 1 }).component).toBe(component);
});

it('stays out of sight until a widget is attached, and keeps the reported token', async () => {
  const { render, store } = setupTestApp();
  render(<EmbetWebView clientId="c" customId={1} isOverlay />);
  await screen.findByTestId('bettingOverlayPage');
  expect(StyleSheet.flatten(getPage()['style']).start).toBe('100%');
  send('WidgetAttached');
  expect(getPage()['isInert']).toBe(false);
  send('AccessToken:one:two');
  send('AccessToken');
  expect(store.getState().plugins.videoOverlayToken).toBe('one');
});

it.each([
  ['bettingOverlayPage', <EmbetWebView clientId="c" isOverlay key="1" />, 'WidgetAttached'],
  [
    'pluginOverlayPage',
    <PluginWebView isOverlay key="2" messageHandler={jest.fn()} pluginUrl="https://p.example" />,
    '{"method":"HIDE"}',
  ],
])('%s is as visible as at first when it starts again', async (id, page, message) => {
  setupTestApp().render(page);
  const { isInert } = (await screen.findByTestId(id)).props;
  act(() => screen.getByTestId(id).props['onMessage'](message));
  expect(screen.getByTestId(id).props['isInert']).toBe(!isInert);
  act(() => screen.getByTestId(id).props['onRestart']());
  expect(screen.getByTestId(id).props['isInert']).toBe(isInert);
});

it('scales a page again that the system has ended', async () => {
  setupTestApp().render(<EmbetWebView clientId="c" isOverlay scaling={0.8} />);
  await screen.findByTestId('bettingOverlayPage');
  for (const text of ['InitSuccess', 'InitSuccess']) send(text);
  act(() => getPage()['onRestart']());
  send('InitSuccess');
  expect(mockCall.mock.calls).toEqual(Array(2).fill(['changeScale', 0.8]));
});
