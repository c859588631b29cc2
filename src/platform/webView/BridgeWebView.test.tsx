import { runInNewContext } from 'node:vm';
import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { links } from '../links';
import { BridgeWebView } from './BridgeWebView';
import type { BridgeCommands } from './bridgeTypes';

const mockInject = jest.fn();
jest.mock('react-native-webview', () => ({
  WebView: ({ ref }: { ref: { current: unknown } }) => {
    ref.current = { injectJavaScript: mockInject };
    return null;
  },
}));
jest.mock('../links', () => ({
  links: { open: jest.fn(() => Promise.reject(new Error('No app'))) },
}));

function setup() {
  jest.clearAllMocks();
  const ref = createRef<BridgeCommands>();
  const [onMessage, onRestart] = [jest.fn(), jest.fn()];
  const view = render(
    <BridgeWebView
      onMessage={onMessage}
      onRestart={onRestart}
      ref={ref}
      secret="a+/b"
      url="https://h.example"
    />,
  );
  return {
    onMessage,
    onRestart,
    page: view.UNSAFE_getByType(require('react-native-webview').WebView).props,
    ref,
  };
}

it.each([
  ['https://h.example/', true, 'loads'],
  ['https://h.example/#part', true, 'loads'],
  ['https://ads.example/', false, 'loads'],
  ['https://h.example/other', true, 'opens'],
  ['mailto:a@h.example', undefined, 'opens'],
  ['vantor://directLogin?id=x', true, 'ignores'],
  ['intent://x', undefined, 'ignores'],
  ['tel:123', false, 'ignores'],
  ['https://b.example/?next=%3FaccessToken%3Da%252B%252Fb', true, 'ignores'],
])('given %s (top frame: %p) it %s it', (url, isTopFrame, outcome) => {
  const loads = setup().page['onShouldStartLoadWithRequest']({ url, isTopFrame });
  const opens = jest.mocked(links.open).mock.calls.length > 0;
  expect([loads, opens]).toEqual([outcome === 'loads', outcome === 'opens']);
});

it.each(['onContentProcessDidTerminate', 'onRenderProcessGone'])(
  'notifies of a page that starts again after %s',
  event => {
    const { onRestart, page } = setup();
    act(() => page[event]({ nativeEvent: {} }));
    expect(onRestart).toHaveBeenCalledTimes(1);
  },
);

it("takes messages only from the page's origin", () => {
  const { onMessage, page } = setup();
  for (const url of ['https://h.example/x', 'https://h.example.evil.example/', 'about:blank']) {
    page['onMessage']({ nativeEvent: { url, data: url } });
  }
  expect(onMessage.mock.calls).toEqual([['https://h.example/x']]);
});

it.each([
  ['https://h.example', 2],
  ['https://evil.example', 0],
])('hands values to a page on %s as data, %d times', (origin, count) => {
  const { ref } = setup();
  const value = '"); alert(1); ("\n';
  ref.current?.post(value);
  ref.current?.call('init', value);
  const receive = jest.fn();
  for (const [script] of mockInject.mock.calls) {
    runInNewContext(script, {
      location: { origin },
      window: { init: receive, postMessage: receive },
    });
  }
  expect(receive.mock.calls.map(([first]) => first)).toEqual(Array(count).fill(value));
});
