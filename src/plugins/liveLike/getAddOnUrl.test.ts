import { getAddOnUrl } from './getAddOnUrl';

it.each([
  ['https://a.example/p', 'a+/b', 'https://a.example/p?accessToken=a%2B%2Fb'],
  ['https://a.example/p?x=1#top', 't', 'https://a.example/p?x=1&accessToken=t#top'],
  ['https://a.example/#/route?x', 't', 'https://a.example/?accessToken=t#/route?x'],
  ['http://localhost:4700/p', 't', 'http://localhost:4700/p?accessToken=t'],
  ['http://localhost.evil.example/p', 't', 'http://localhost.evil.example/p'],
  ['https://a.example/p', undefined, 'https://a.example/p'],
])('joins %s and the token %s', (url, token, expected) => {
  expect(getAddOnUrl(url, token)).toBe(expected);
});
