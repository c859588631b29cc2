import { act } from 'react';
import { Text } from 'react-native';
import { renderInPage } from '#/testing/renderInPage';
import { WebView } from './index';

const onNavigationStateChange = jest.fn();
const Page = ({ url }: { url: string }) => (
  <WebView
    onNavigationStateChange={onNavigationStateChange}
    renderError={() => <Text>{'failed'}</Text>}
    renderLoading={() => <Text>{'loading'}</Text>}
    url={url}
  />
);

function render(url: string) {
  const page = renderInPage(() => <Page url={url} />);
  return { frame: page.querySelector('iframe'), text: () => page.textContent };
}

it.each(['javascript:alert(1)', 'data:text/html,x', 'file:///etc', 'https:///x', 'about:blank'])(
  'refuses to load the non-web URL %s',
  url => {
    const { frame, text } = render(url);
    expect([frame, text()]).toEqual([null, 'failed']);
  },
);

it('sandboxes the frame against top navigation and same-origin storage access', () => {
  const rightsOf = (url: string) => render(url).frame?.getAttribute('sandbox')?.split(' ') ?? [];
  const foreign = rightsOf('https://vantor.example/');
  expect(foreign).toContain('allow-same-origin');
  expect(foreign.filter(right => right.includes('top-navigation'))).toEqual([]);
  expect(rightsOf(`${window.location.origin}/x`)).not.toContain('allow-same-origin');
});

it('shows the loading state until the page has loaded', () => {
  const { frame, text } = render('https://vantor.example/');
  expect(text()).toBe('loading');
  act(() => void frame?.dispatchEvent(new Event('load')));
  expect(text()).toBe('');
});

it.each([
  ['its own frame', true, 'https://tv.example', 'https://tv.example/done', 1],
  ['another window', false, 'https://tv.example', 'https://tv.example/done', 0],
  ['a page of another origin', true, 'https://evil.example', 'https://tv.example/done', 0],
  ['a page with a malformed URL', true, 'https://tv.example', 'https://[', 0],
])('handles a URL announced by %s', (_name, isOwnFrame, origin, url, reports) => {
  const { frame } = render('https://tv.example/');
  onNavigationStateChange.mockClear();
  const source = isOwnFrame ? frame?.contentWindow : window;
  const data = { type: 'navigation', url };
  act(() => void window.dispatchEvent(new MessageEvent('message', { data, origin, source })));
  expect(onNavigationStateChange.mock.calls.filter(([state]) => state.url === url)).toHaveLength(
    reports,
  );
});
