import { patchDeep } from './patchDeep';

test('records are mixed, lists replaced, and no change gives the same record', () => {
  const stored = { name: 'Ada', settings: { sound: true, tags: ['a', 'b'] } };
  expect(patchDeep(stored, { name: undefined, settings: { tags: ['c'] } })).toEqual({
    name: 'Ada',
    settings: { sound: true, tags: ['c'] },
  });
  expect(patchDeep(stored, { settings: { sound: true } })).toBe(stored);
});
