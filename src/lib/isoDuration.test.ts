import { addIsoDuration, isoDurationToSeconds, parseIsoDuration } from './isoDuration';

const from = Date.UTC(2024, 0, 31, 12);

test.each([
  ['PT5S', from + 5_000],
  ['PT0.5S', from + 500],
  ['P1DT2H30M', from + 26.5 * 3_600_000],
  ['P2W', from + 14 * 86_400_000],
  ['P1Y', Date.UTC(2025, 0, 31, 12)],
])('parses and adds %s', (text, expected) => {
  expect(addIsoDuration(from, text)).toBe(expected);
});

test.each(['', 'P', 'PT', 'P1DT', '5S', 'PT5', '-PT5S', 'PT5S ', undefined])('rejects %p', text => {
  expect(parseIsoDuration(text)).toBeUndefined();
  expect(addIsoDuration(from, text)).toBeUndefined();
  expect(isoDurationToSeconds(text)).toBeUndefined();
});

test('converts a duration to seconds', () => {
  expect(isoDurationToSeconds('P30D')).toBe(30 * 86_400);
});
