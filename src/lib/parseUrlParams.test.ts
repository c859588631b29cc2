import { parseUrlParams } from './parseUrlParams';

it('parses the query of a URL into an object without a prototype', () => {
  expect(parseUrlParams('page')).toBeUndefined();
  expect({ ...parseUrlParams('page?a=1&b=%2F?c=2') }).toEqual({ a: '1', b: '/' });
  expect(parseUrlParams('page?__proto__=x')?.toString).toBeUndefined();
  expect(parseUrlParams('page?a=1', true)?.urlWithoutParams).toBe('page');
});
