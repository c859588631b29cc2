import { estimateFirstLines, foldText, getReserve } from './foldText';

const text = 'The main event of the night, round by round. '.repeat(8);
const reserve = getReserve('more');

it.each([
  ['fits', 'A short fight.', 'A short fight.', undefined],
  ['is longer than its lines', text, text.slice(0, 160), text.slice(0, 144)],
  ['has lines too short to fold', text, text.slice(0, 16), undefined],
])('a text that %s', (_case, whole, firstLines, folded) => {
  expect(foldText(whole, firstLines, reserve)).toBe(folded);
});

it.each([
  [3, undefined],
  [4, undefined],
  [8, text.slice(0, 164)],
])('collapses %s lines to four when only the height is known', (lineCount, folded) => {
  expect(foldText(text, estimateFirstLines(text, lineCount, 4), reserve)).toBe(folded);
});
