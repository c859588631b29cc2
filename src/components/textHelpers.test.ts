import { openTestApp } from '#/navigation/openTestApp';
import { capitalizeFirstLetter, capitalizeFirstLetters, toTitleCase } from './capitalize';
import { getLanguageAppropriateCountLabel, getSeasonLabel } from './countLabels';
import { setDeviceStyle } from './deviceLayout';
import { getRemainingTime } from './getRemainingTime';
import { parseUrlParams } from './parseUrlParams';

beforeEach(() => void openTestApp());

it('counts in the words of the language', () => {
  expect(getLanguageAppropriateCountLabel('BASIC', 1)).toBe('1 video');
  expect(getLanguageAppropriateCountLabel('SERIES', 2)).toBe('2 Seasons');
  expect(getLanguageAppropriateCountLabel('BASIC', 0)).toBe('');
  expect(getSeasonLabel({ title: 'Spring', episodeCount: 2 })).toBe('Spring (2 Episodes)');
  expect(getSeasonLabel({ title: 'Spring' })).toBe('');
});

it('writes words with their capitals', () => {
  expect(capitalizeFirstLetters('main eVENT  now')).toBe('Main EVENT  Now');
  expect(capitalizeFirstLetter('MAIN Event')).toBe('Main event');
  expect(toTitleCase('MAIN-event now')).toBe('Main-event Now');
});

it.each([
  ['1:05', '03:55'],
  ['5:00', '00:00'],
  ['6:10', '00:00'],
  ['', ''],
  ['End', 'End'],
])('leaves of a round that has run for %p %p', (elapsed, left) => {
  expect(getRemainingTime(elapsed, 5)).toBe(left);
});

it('reads the query of an address, whose keys mean nothing but themselves', () => {
  expect(parseUrlParams('page')).toBeUndefined();
  expect({ ...parseUrlParams('page?a=1&b=%2F?c=2') }).toEqual({ a: '1', b: '/' });
  expect(parseUrlParams('page?__proto__=x')?.toString).toBeUndefined();
  expect(parseUrlParams('page?a=1', true)?.urlWithoutParams).toBe('page');
});

it('takes no styles from a map that is none of device kinds', () => {
  expect(setDeviceStyle({ mobile: { a: 1 }, tablet: { a: 2 } })).toEqual({ a: 1 });
  expect(setDeviceStyle({ mobile: {}, b: {}, c: {}, d: {} })).toEqual({});
});
