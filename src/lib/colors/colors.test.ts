import { darken } from './darken';
import { gradientFrom } from './gradientFrom';
import { hexToRGBA } from './hexToRGBA';
import { getTextColorOn, highlight } from './highlight';
import { tint } from './tint';

it.each([
  ['#ABC', 'rgba(170, 187, 204, 0.5)'],
  ['#AABBCC80', 'rgba(170, 187, 204, 0.5)'],
  ['rgb(1, 2, 3)', 'rgba(1, 2, 3, 0.5)'],
  ['rgba(1,2,3,.9)', 'rgba(1, 2, 3, 0.5)'],
  ['transparent', 'rgba(0, 0, 0, 0.5)'],
  ['tomato', 'tomato'],
])('applies an opacity to %s', (color, result) => {
  expect(hexToRGBA(color, 0.5)).toBe(result);
});

it('computes gradient stops, shades and a contrasting text colour', () => {
  expect(gradientFrom('#000', [1, 0])).toEqual(['rgba(0, 0, 0, 1)', 'rgba(0, 0, 0, 0)']);
  expect(darken('#BDBDBD', 0.86)).toBe('rgba(26, 26, 26, 1)');
  expect([tint('#000000'), tint('#FFFFFF')]).toEqual([
    'rgba(23, 23, 23, 1)',
    'rgba(232, 232, 232, 1)',
  ]);
  expect(['#FFFFFF', '#E2B100', '#d20a0a'].map(highlight)).toEqual([
    '#000000',
    '#000000',
    '#ffffff',
  ]);
});

it.each([
  ['#d20a0a', '#ffffff'],
  ['#1e88e5', '#ffffff'],
  ['#ffb81c', '#000000'],
  [undefined, '#ffffff'],
])('keeps text on %s legible', (background, text) => {
  expect(getTextColorOn(background)).toBe(text);
});
