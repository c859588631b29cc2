import { sortBy, union, uniqBy } from './arrays';

test('union keeps the first occurrence of each value and compares objects by reference', () => {
  const record = { id: 1 };
  expect(union([1, 2, 2], [2, 3])).toEqual([1, 2, 3]);
  expect(union([record], [record, { id: 1 }])).toHaveLength(2);
});

test('uniqBy keeps the first element of each key', () => {
  const list = [
    { id: 1, name: 'a' },
    { id: 2, name: 'a' },
    { id: 1, name: 'b' },
  ];
  expect(uniqBy(list, 'id')).toEqual([list[0], list[1]]);
  expect(uniqBy(list, ({ name }) => name)).toEqual([list[0], list[2]]);
});

test('sortBy returns a sorted copy and keeps incomparable elements in order', () => {
  const list = [{ at: 10 }, { at: 9 }, { at: Number.NaN }];
  expect(sortBy(list.slice(0, 2), 'at')).toEqual([{ at: 9 }, { at: 10 }]);
  expect(list[0]).toEqual({ at: 10 });
  expect(
    sortBy(
      [
        { at: undefined, id: 1 },
        { at: undefined, id: 2 },
      ],
      'at',
    )[0]?.id,
  ).toBe(1);
  expect(sortBy<{ at: number }>(undefined, 'at')).toEqual([]);
});
