import { getRGBValues, isColorDark } from './colorValues';

test.each([
  ['#8CAA32', true],
  ['#999999', false],
  ['#afafaf', false],
  ['rgb(0, 0, 0)', true],
  ['rgb(200, 200, 200)', false],
  // Three digits give a NaN blue channel, which counts as not dark.
  ['#fff', false],
])('%s is dark: %s', (color, isDark) => {
  expect(isColorDark(color)).toBe(isDark);
});

test.each([
  ['rgb(1,2)', /Invalid RGB format$/],
  ['rgba(0,0,0,0.5)', /Passed in invalid color$/],
  ['white', /Passed in invalid color$/],
])('throws for %s', (color, message) => {
  expect(() => getRGBValues(color)).toThrow(message);
});
