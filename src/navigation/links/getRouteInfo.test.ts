import { getRouteInfo } from './getRouteInfo';
import { getRoutes } from './routeNames';
import { toScreenProps } from './toScreenProps';

const english = getRoutes('EN');

it.each([
  ['/live/123', 'live', { id: '123' }],
  ['live/123', 'live', { id: '123' }],
  ['live/', 'live', { id: '' }],
  ['live/12?a=1?b=2', 'live', { id: '12', a: '1', b: '2' }],
  ['news', 'news', {}],
  ['news/feed', 'news', { feedName: 'feed', itemId: undefined }],
  ['news/feed/7/more', 'news', { feedName: 'feed', itemId: '7' }],
  ['video/1?id=2', 'video', { id: '2' }],
  ['interstitial/1', 'video', { id: '1' }],
  ['home/now', 'home', {}],
  ['home?a=x+y&b=%20c&d=e=f&=g&h', 'home', { a: 'x+y', b: ' c', d: 'e', h: '' }],
  [
    'login/generic-oauth/club?code=c',
    'login',
    { loginType: 'generic-oauth', clientName: 'club', code: 'c' },
  ],
  ['section/My%20Section', 'customSection', { section: 'My%20Section' }],
  ['Live', '', {}],
  ['constructor', '', {}],
  ['__proto__/x', '', {}],
])('parses %s', (path, name, props) => {
  const result = getRouteInfo(path, english);
  expect(result.name).toBe(name);
  expect({ ...result.props }).toEqual(props);
  expect(result.route === undefined).toBe(name === '');
});

it('treats __proto__ and constructor as plain parameter names', () => {
  const { props } = getRouteInfo('home?__proto__=x&constructor=y', english);
  expect(Object.keys(props)).toEqual(['__proto__', 'constructor']);
  expect(Object.getPrototypeOf(props)).toBeNull();
  expect(() => getRouteInfo('home?a=%', english)).toThrow();
});

it('uses the route names of the URL language of the realm', () => {
  const spanish = getRoutes('ES');
  expect(getRouteInfo('canales', spanish).name).toBe('home');
  expect(getRouteInfo('home', spanish).name).toBe('');
  expect(getRoutes(undefined)).toBe(english);
});

it('does not pass internal props from a link to a screen', () => {
  const inner = ['ref', 'key', 'componentId', 'navigationType', 'onClose', 'containerStyle'];
  const query = [...inner, 'day'].map(name => `${name}=x`).join('&');
  expect(toScreenProps(getRouteInfo(`schedule?${query}`, english).props)).toEqual({ day: 'x' });
});
