import { act, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { DependencyManager } from '#/realm/DependencyManager';
import { setupTestApp } from '#/testing/setupTestApp';
import { PluginManager } from '../PluginManager';
import { EmbetWebView } from './EmbetWebView';

jest.mock('#/platform/webView/BridgeWebView', () => ({ BridgeWebView: 'BridgeWebView' }));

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
