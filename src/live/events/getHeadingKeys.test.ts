import { getHeadingKeys } from './getHeadingKeys';

it('groups the events after the first by calendar week, from Monday to Sunday', () => {
  const may = (day: number) => new Date(2030, 4, day, 20).getTime();
  const events = [8, 5, 6, 12, 13].map(day => ({ startDate: may(day) }));
  expect(getHeadingKeys(events, may(8))).toEqual([
    '',
    'later',
    'liveThisWeek',
    'liveThisWeek',
    'later',
  ]);
});
