import { createURL } from './createURL';

const table = { url: { production: 'https://front.example.com/api' } };

test.each([
  ['', undefined, 'https://front.example.com/api/v2'],
  ['/login', undefined, 'https://front.example.com/api/v2/login'],
  ['https://other.example.com/x?a=b', undefined, 'https://other.example.com/x?a=b'],
  ['/x', { 'a b': 'c d', e: 'f' }, 'https://front.example.com/api/v2/x?a%20b=c d&e=f'],
])('the path "%s" with the query %j gives %s', (path, query, url) => {
  expect(createURL(table, 'production', 'v2', path, query)).toBe(url);
});
