import { isEqualPreferences } from './isEqualPreferences';

test.each([
  [{ autoAdvance: false }, {}, true],
  [{ autoAdvance: true }, {}, false],
  [{ language: 'en_US' }, { language: 'es_MX' }, false],
  [{ displayName: '' }, {}, false],
  [{ avatar: null }, undefined, true],
  [{ avatar: { id: 1, hidden: false } }, { avatar: { id: 1 } }, true],
  [{ tracks: ['en', 'fr'] }, { tracks: ['fr', 'en'] }, false],
  [{ a: null }, { a: true }, false],
  [{ a: null }, { a: 5 }, false],
  [{ a: null }, { a: [] }, true],
  [{ quality: 1 }, { quality: '1' }, false],
])('%j and %j: %s', (a, b, isEqual) => {
  expect(isEqualPreferences(a, b)).toBe(isEqual);
  expect(isEqualPreferences(b, a)).toBe(isEqual);
});
