import { act } from 'react';
import { AppRegistry, Text } from 'react-native';
import { WebView } from './index';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const Page = ({ url }: { url: string }) => (
  <WebView
    renderError={() => <Text>{'failed'}</Text>}
    renderLoading={() => <Text>{'loading'}</Text>}
    url={url}
  />
);
AppRegistry.registerComponent('page', () => Page);

function draw(url: string) {
  const rootTag = document.body.appendChild(document.createElement('div'));
  act(() => void AppRegistry.runApplication('page', { initialProps: { url }, rootTag }));
  return { frame: rootTag.querySelector('iframe'), text: () => rootTag.textContent };
}

it.each(['javascript:alert(1)', 'data:text/html,x', 'file:///etc', 'https:///x', 'about:blank'])(
  'refuses to load the non-web URL %s',
  url => {
    const { frame, text } = draw(url);
    expect([frame, text()]).toEqual([null, 'failed']);
  },
);

it('sandboxes the frame against top navigation and same-origin storage access', () => {
  const rightsOf = (url: string) => draw(url).frame?.getAttribute('sandbox')?.split(' ') ?? [];
  const foreign = rightsOf('https://vantor.example/');
  expect(foreign).toContain('allow-same-origin');
  expect(foreign.filter(right => right.includes('top-navigation'))).toEqual([]);
  expect(rightsOf(`${window.location.origin}/x`)).not.toContain('allow-same-origin');
});

it('shows the loading state until the page has loaded', () => {
  const { frame, text } = draw('https://vantor.example/');
  expect(text()).toBe('loading');
  act(() => void frame?.dispatchEvent(new Event('load')));
  expect(text()).toBe('');
});
