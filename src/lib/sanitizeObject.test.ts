import { sanitizeObject } from './sanitizeObject';

test('keeps only numbers and non-empty values in a request body', () => {
  const record = { zero: 0, name: 'a', list: [1], empty: '', none: [], off: false, on: true };
  expect(sanitizeObject({ ...record, missing: null, error: new Error('a'), record: {} })).toEqual({
    zero: 0,
    name: 'a',
    list: [1],
  });
  expect(sanitizeObject(undefined)).toEqual({});
});
