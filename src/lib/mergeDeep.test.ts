import { mergeDeep } from './mergeDeep';

test.each([
  ['nested records', { a: { b: 1, c: 2 } }, { a: { c: 3 } }, { a: { b: 1, c: 3 } }],
  [
    'lists, place by place',
    { a: [1, { b: 1 }, 3] },
    { a: [0, { c: 2 }] },
    { a: [0, { b: 1, c: 2 }, 3] },
  ],
  ['an unset value', { a: 1 }, { a: undefined }, { a: 1 }],
  ['a value of another kind', { a: { b: 1 } }, { a: 'text' }, { a: 'text' }],
])('%s', (_name, current, partial, expected) => {
  const before = structuredClone(current);
  expect(mergeDeep(current, partial)).toEqual(expected);
  expect(current).toEqual(before);
});
