import { act, render } from '@testing-library/react-native';
import { links } from '../links';
import { WebView } from './index';

jest.mock('expo-constants', () => ({
  __esModule: true,
  default: { expoConfig: { scheme: ['vantor'] } },
}));
jest.mock('react-native-webview', () => ({
  WebView: class extends require('react').Component {
    render() {
      return null;
    }
  },
}));
jest.mock('../links', () => ({
  links: { open: jest.fn(() => Promise.reject(new Error('No app'))) },
}));

const { WebView: SystemWebView } = require('react-native-webview');

it.each([
  ['https://other.example/', true, 'loads'],
  ['about:blank', undefined, 'loads'],
  ['about:srcdoc', false, 'loads'],
  ['mailto:a@h.example', true, 'opens'],
  ['vantor://webAction?ACTION=logout', true, 'opens'],
  ['vantor://webAction?ACTION=logout', false, 'ignores'],
  ['vantor://webActions', true, 'ignores'],
  ['vantor://directLogin?id=x', true, 'ignores'],
  ['vantor://logout', undefined, 'ignores'],
  ['other://webAction', true, 'ignores'],
  ['intent://x', true, 'ignores'],
])('given %s (top frame: %p) it %s it', (url, isTopFrame, outcome) => {
  jest.mocked(links.open).mockClear();
  const nothing = () => <></>;
  const view = render(
    <WebView renderError={nothing} renderLoading={nothing} url="https://h.example" />,
  );
  const page = view.UNSAFE_getByType(SystemWebView).props;
  expect(page.originWhitelist).toEqual(['*']);
  const loads = page.onShouldStartLoadWithRequest({ url, isTopFrame });
  const opens = jest.mocked(links.open).mock.calls.length > 0;
  expect([loads, opens]).toEqual([outcome === 'loads', outcome === 'opens']);
});

it('starts the page again where it was, after the system has ended its process', () => {
  const nothing = () => <></>;
  const show = (url: string) => <WebView renderError={nothing} renderLoading={nothing} url={url} />;
  const view = render(show('https://h.example/'));
  const getPage = () => view.UNSAFE_getByType(SystemWebView);
  for (const [event, url, expected] of [
    ['onRenderProcessGone', 'https://h.example/2', 'https://h.example/2'],
    ['onContentProcessDidTerminate', 'about:blank', 'https://h.example/'],
  ] as const) {
    const { instance, props } = getPage();
    act(() => props[event]({ nativeEvent: { url } }));
    expect(getPage().props.source).toEqual({ uri: expected });
    expect(getPage().instance).not.toBe(instance);
  }
  view.rerender(show('https://h.example/3'));
  expect(getPage().props.source).toEqual({ uri: 'https://h.example/3' });
});
