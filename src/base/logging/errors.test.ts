import { getAnalyticsErrorType, isHttpError, isRealmNoLongerSupported } from './errors';

test.each([
  [new Error('too late'), 'too late'],
  [{ messages: ['first', 'second'] }, 'first'],
  [{ messages: [] }, 'unknown'],
  [{ message: 'alone' }, 'alone'],
  [{}, 'unknown'],
  [undefined, 'unknown'],
])('the analytics error type of %p is "%s"', (error, expected) => {
  expect(getAnalyticsErrorType(error)).toBe(expected);
});

test.each([
  [{ parsedData: {} }, true],
  [{ parsedData: '<html>' }, true],
  [{ parsedData: '' }, false],
  [{ parsedData: null }, false],
  [Object.assign(new Error('a'), { parsedData: {} }), false],
])('%p is an HTTP error: %s', (value, expected) => {
  expect(isHttpError(value)).toBe(expected);
});

test('detects an unsupported realm from the API error messages', () => {
  const messages = ['Sorry', 'No settings found for realm a.b'];
  expect(isRealmNoLongerSupported({ messages })).toBe(true);
  expect(isRealmNoLongerSupported({ messages: ['Sorry'] })).toBe(false);
  expect(isRealmNoLongerSupported(new Error('No settings found for realm'))).toBe(false);
});
