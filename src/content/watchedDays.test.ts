/*
 * Checks the grouping of watched videos by local day and the splitting of a day into rows, using
 * plain literals.
 */
import { getTvDayRows, groupVideosByDay } from './watchedDays';

test('groups watched videos by day, latest first', () => {
  // Months count from zero, so 4 is May. These are local times, matching the local midnights
  // expected below.
  const today = { watchedAt: new Date(2024, 4, 15, 9).getTime() };
  const late = { watchedAt: new Date(2024, 4, 14, 23).getTime() };
  const early = { watchedAt: new Date(2024, 4, 14, 10).getTime() };
  expect(groupVideosByDay([early, today, late])).toEqual([
    { timestamp: new Date(2024, 4, 15).getTime(), videos: [today] },
    { timestamp: new Date(2024, 4, 14).getTime(), videos: [late, early] },
  ]);
});

// Both groups have timestamp 0 but must not be merged.
test('puts each video without a watch time in its own group', () => {
  expect(groupVideosByDay([{}, {}])).toEqual([
    { timestamp: 0, videos: [{}] },
    { timestamp: 0, videos: [{}] },
  ]);
});

test('fits three videos in a row of width four', () => {
  // Width 4 leaves three videos per row, so seven split into 3, 3 and 1.
  const [day] = getTvDayRows([{ timestamp: 1, videos: [1, 2, 3, 4, 5, 6, 7] }], 4);
  expect(day).toEqual({ timestamp: 1, videos: [[1, 2, 3], [4, 5, 6], [7]] });
});
