import { setupTestLanguage } from '#/testing/setupTestLanguage';
import {
  convertArrayToDate,
  formatInLanguage,
  getDate,
  getDatesArray,
  getDateTime,
  getDuration,
  getRelativeTimeFromNow,
  getScheduleTitle,
  getTime,
  getUpcomingDate,
  isTimestampOnLiveEdge,
  isToday,
  MOMENT_FORMATS,
  ONE_DAY,
  ONE_HOUR,
  ONE_MINUTE,
  toTimestamp,
} from './appDates';

const afternoon = new Date(2024, 2, 17, 12, 30).getTime();
const choose = (setLanguage: string) => setupTestLanguage({ setLanguage });

beforeEach(() => choose('en_US'));

test.each([
  ['en_US', '03/17/2024', '12:30 PM', '12:30 PM, 03/17/24', 'Sun, 17th March', 'Sunday March 17th'],
  ['ru_RU', '17.03.2024', '12:30', '12:30, 17.03.24', 'вск, 17 марта', 'воскресенье 17 марта'],
  [
    'ja_JP',
    '2024年3月17日',
    '12:30',
    '2024年3月17日(日) 12:30',
    '3月17日 (日)',
    '3月17日 (日曜日)',
  ],
  ['ar_SA', '17/03/2024', '12:30', '12:30, 17/03/24', 'أحد, 17 مارس', 'الأحد 17 مارس'],
  ['fr_CA', '17/03/2024', '12:30', '12:30, 17/03/24', 'dim., 17 mars', 'dimanche 17 mars'],
  ['tr_TR', '17/03/2024', '12:30', '12:30, 17/03/24', 'Paz, 17 Mart', '17 Mart Pazar'],
  ['pl_PL', '17/03/2024', '12:30', '12:30, 17/03/24', 'ndz, 17 marca', 'niedziela 17 marca'],
  ['pt_BR', '17/03/2024', '12:30', '12:30, 17/03/24', 'dom, 17 de março', 'domingo 17 de março'],
])('formats dates and times for %s', (language, date, time, both, day, title) => {
  choose(language);
  expect(getDate(afternoon)).toBe(date);
  expect(getTime(afternoon)).toBe(time);
  expect(getDateTime(afternoon)).toBe(both);
  expect(getUpcomingDate(afternoon)).toBe(day);
  expect(getScheduleTitle([{ startDate: afternoon }], 'Row')).toBe(title);
});

test.each([
  ['fr_FR', 1, 'ven. 1er mars', '1er mars 2024'],
  ['fr_CA', 1, 'ven. 1er mars', '1er mars 2024'],
  ['fr_FR', 2, 'sam. 2 mars', '2 mars 2024'],
])('in %s, day %i of a month is written %s', (language, day, short, long) => {
  choose(language);
  const date = new Date(2024, 2, day);
  expect(formatInLanguage(date, 'ddd Do MMM')).toBe(short);
  expect(formatInLanguage(date, MOMENT_FORMATS.FIGHT_DATE)).toBe(long);
});

test('formats 12:30 as PM in Arabic', () => {
  choose('ar_SA');
  expect(formatInLanguage(afternoon, 'h:mm A')).toBe('12:30 م');
});

test.each([
  ['en_US', 'Sunday 17th March 12:30PM', '12:30PM - Sun, Mar 17', '17th Mar, 2024'],
  ['de_DE', 'Sonntag 17. März 12:30', '12:30 - So., 17. März', '17. März 2024'],
  ['ja_JP', '3月17日 (日曜日) 12:30', '12:30 - 3月17日 (日)', '2024年3月17日'],
])('adapts English patterns to %s', (language, countdown, release, fight) => {
  choose(language);
  expect(formatInLanguage(afternoon, MOMENT_FORMATS.VIDEO_PLAYER_COUNTDOWN)).toBe(countdown);
  expect(formatInLanguage(afternoon, MOMENT_FORMATS.UPCOMING_RELEASE_START_TIME)).toBe(release);
  expect(formatInLanguage(afternoon, MOMENT_FORMATS.FIGHT_DATE)).toBe(fight);
});

test.each([
  ['en_US', 'in 1 minute', 'in 2 hours', '3 days ago', 'in 2 months'],
  ['ar_SA', 'خلال دقيقة واحدة', 'خلال ساعتين', 'قبل 3 أيام', 'خلال شهرين'],
  ['ru_RU', 'через 1 минуту', 'через 2 часа', '3 дня назад', 'через 2 месяца'],
])('formats relative times for %s', (language, minute, hours, days, months) => {
  choose(language);
  const fromNow = (distance: number) => getRelativeTimeFromNow(Date.now() + distance);
  expect(fromNow(ONE_MINUTE + 500)).toBe(minute);
  expect(fromNow(2 * ONE_HOUR)).toBe(hours);
  expect(fromNow(-3 * ONE_DAY)).toBe(days);
  expect(fromNow(61 * ONE_DAY)).toBe(months);
});

test('formats an unreadable time as an empty text', () => {
  expect(getRelativeTimeFromNow('yesterday')).toBe('');
});

test('lists EPG days from past through today to future', () => {
  jest.useFakeTimers({ now: new Date(2024, 2, 1, 12) });
  expect(getDatesArray(2, 2)).toEqual([
    'WED, 28TH FEB',
    'THU, 29TH FEB',
    'FRI, 1ST MAR',
    'SAT, 2ND MAR',
  ]);
  expect(isToday(new Date(2024, 2, 1, 23, 59))).toBe(true);
  expect(isToday(new Date(2024, 1, 29, 23, 59))).toBe(false);
  jest.useRealTimers();
});

test.each([[[]], [['LIVE.3']], [[{ startDate: 'soon' }]], [[{}]]])(
  'a schedule row without a date keeps its name: %j',
  contentList => {
    expect(getScheduleTitle(contentList, 'Row')).toBe('Row');
  },
);

test('converts between time formats', () => {
  expect(toTimestamp('1710678600000')).toBe(1_710_678_600_000);
  expect(toTimestamp('2024-03-17T12:30:00Z')).toBe(1_710_678_600_000);
  expect(toTimestamp('soon')).toBeNaN();
  expect(convertArrayToDate(['2024', '02', 29])).toBe('02/29/2024');
  expect(getDuration(-65)).toBe('01:05');
});

test('the live edge covers the last five minutes', () => {
  expect(isTimestampOnLiveEdge(Date.now() - 4 * ONE_MINUTE)).toBe(true);
  expect(isTimestampOnLiveEdge(Date.now() - 6 * ONE_MINUTE)).toBe(false);
  expect(isTimestampOnLiveEdge()).toBe(false);
});
