import { i18nLanguages } from '../languages';
import { getDateLocale, makeDateFactory } from './dateLibrary';
import { getDuration, getDurationForAccessibility, stripHour } from './durations';
import { getDate, getDateTimeLong, getShortDateTime, getTime } from './localeDates';
import { getTimezoneOffset, getTimezoneOffsetInMs, getTimezoneTZ } from './timeZones';

const evening = Date.UTC(2024, 2, 17, 18, 5);

test('formats in UTC, shifted by an offset', () => {
  expect(getTime(evening, 'en_US')).toBe('6:05 PM');
  expect(getTime(evening, 'de_DE')).toBe('18:05');
  expect(getTime(evening, 'de_DE', getTimezoneOffsetInMs(-120))).toBe('20:05');
  expect(getDate(evening, 'ar')).toBe('17/03/2024');
  expect(getDateTimeLong(evening, 'es_MX')).toBe('domingo, 17 de marzo de 2024 18:05');
});

test('every language of the table has its own dates', () => {
  for (const locale of Object.keys(i18nLanguages.languageNames)) {
    expect(getDateLocale(locale).slice(0, 2)).toBe(locale.slice(0, 2));
  }
  const getNumericDate = (locale: string) =>
    makeDateFactory(locale, { isUtc: true })(evening).format('L');
  expect(['en_GB', 'en_NZ', 'it_IT'].map(getNumericDate)).toEqual(Array(3).fill('17/03/2024'));
});

test('Japanese puts the date before the time', () => {
  const inUtc = (code: string) => makeDateFactory(code, { isUtc: true });
  expect(getShortDateTime(evening, 'JA_JP', inUtc('ja_JP'))).toBe('2024年3月17日 18:05');
  expect(getShortDateTime(evening, 'en_US', inUtc('en_US'))).toBe('6:05 PM 03/17/2024');
});

test.each([
  [0, '00:00', '00m 00s'],
  [59.9, '00:59', '00m 59s'],
  [3600, '01:00:00', '01h 00m 00s'],
  [-3725, '-01:02:05', '-01h 02m 05s'],
  [90_061, '25:01:01', '25h 01m 01s'],
])('formats %d seconds as %s', (seconds, plain, withCharacters) => {
  expect(getDuration(seconds)).toBe(plain);
  expect(getDuration(seconds, true)).toBe(withCharacters);
});

test('keeps the hours in a format without separators', () => {
  expect(stripHour('HHmm')).toBe('HHmm');
});

test.each([
  [3725, 'en', false, '1 hour 2 minutes 5 seconds'],
  [3660, 'en', true, '1 hour 1 minute'],
  [30, 'en', true, ''],
  [2 * 3600 + 5 * 60 + 11, 'ar', false, '2 hoursDual 5 minutes 11 second'],
  [61, 'not a language', false, '1 minute 1 second'],
])('spells out %i seconds (%s)', (seconds, language, omitSeconds, words) => {
  expect(getDurationForAccessibility(seconds, key => key, language, omitSeconds)).toBe(words);
});

describe('time zone', () => {
  const nameZone = (timeZone: string) =>
    jest
      .spyOn(Intl, 'DateTimeFormat')
      .mockReturnValue({ resolvedOptions: () => ({ timeZone }) } as Intl.DateTimeFormat);
  afterEach(() => jest.restoreAllMocks());

  test('is reported by name', () => {
    nameZone('Europe/London');
    expect(getTimezoneOffset(0)).toBe('Europe/London');
    expect(getTimezoneOffset(-330)).toBe('+05:30');
    expect(getTimezoneOffset(300)).toBe('-05:00');
    expect(getTimezoneTZ()).toBe('Europe/London');
  });

  test('is reported by offset when the device does not know its name', () => {
    nameZone('Etc/Unknown');
    jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(0);
    expect(getTimezoneOffset()).toBe('+00:00');
    expect(getTimezoneTZ()).toBe('Etc/UTC');
  });
});
