import { patchDeep } from './patchDeep';

test('merges objects, replaces arrays and returns the same object when nothing changes', () => {
  const stored = { name: 'Ada', settings: { sound: true, tags: ['a', 'b'] } };
  expect(patchDeep(stored, { name: undefined, settings: { tags: ['c'] } })).toEqual({
    name: 'Ada',
    settings: { sound: true, tags: ['c'] },
  });
  expect(patchDeep(stored, { settings: { sound: true } })).toBe(stored);
});
