import { memoizeByLanguage } from './memoizeByLanguage';

test('caches one formatter per language, but not failures', () => {
  const make = jest.fn((language: string) => new Intl.PluralRules(language));
  const getRules = memoizeByLanguage(make);
  expect(getRules('ar').select(2)).toBe('two');
  expect(getRules('en').select(2)).toBe('other');
  expect(getRules('ar').select(2)).toBe('two');
  expect(make).toHaveBeenCalledTimes(2);
  for (const _ of [1, 2]) expect(() => getRules('no language')).toThrow(RangeError);
});
