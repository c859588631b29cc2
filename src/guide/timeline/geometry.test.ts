import { buildCells } from './geometry';
import type { Period } from './types';

const item = (start: number, end: number, placeholder = false) => ({
  id: start,
  sectionId: 1,
  start,
  end,
  placeholder,
});

it.each<[string, ReturnType<typeof item>[], Period[] | undefined, string]>([
  ['clips to the period', [item(0, 12), item(12, 30)], undefined, '10-12 12-20'],
  ['marks gaps between programmes', [item(14, 15), item(11, 12)], undefined, '11-12 (12-14) 14-15'],
  ['trims overlaps', [item(10, 15), item(11, 12), item(14, 16)], undefined, '10-15 15-16'],
  ['leaves placeholders blank', [item(10, 12, true), item(12, 13)], undefined, '12-13'],
  ['marks only loaded time', [item(12, 13)], [{ from: 0, to: 16_000 }], '(10-12) 12-13 (13-16)'],
  [
    'leaves time between loaded periods blank',
    [item(11, 12), item(18, 19)],
    [
      { from: 0, to: 13_000 },
      { from: 17_000, to: 19_000 },
    ],
    '(10-11) 11-12 (12-13) (17-18) 18-19',
  ],
  ['marks a channel without programmes', [], undefined, '(10-20)'],
])('%s', (_case, items, loaded, expected) => {
  const cells = buildCells(items, { from: 10_000, to: 20_000 }, loaded).map(cell => {
    const span = `${cell.from / 1000}-${cell.to / 1000}`;
    return cell.item ? span : `(${span})`;
  });
  expect(cells.join(' ')).toBe(expected);
});
