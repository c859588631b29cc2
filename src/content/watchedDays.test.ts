import { getTvDayRows, groupVideosByDay } from './watchedDays';

test('watched videos stand under their day, latest first', () => {
  const today = { watchedAt: new Date(2024, 4, 15, 9).getTime() };
  const late = { watchedAt: new Date(2024, 4, 14, 23).getTime() };
  const early = { watchedAt: new Date(2024, 4, 14, 10).getTime() };
  expect(groupVideosByDay([early, today, late])).toEqual([
    { timestamp: new Date(2024, 4, 15).getTime(), videos: [today] },
    { timestamp: new Date(2024, 4, 14).getTime(), videos: [late, early] },
  ]);
});

test('each video without a watch time stands alone', () => {
  expect(groupVideosByDay([{}, {}])).toEqual([
    { timestamp: 0, videos: [{}] },
    { timestamp: 0, videos: [{}] },
  ]);
});

test('rows of four places take three videos', () => {
  const [day] = getTvDayRows([{ timestamp: 1, videos: [1, 2, 3, 4, 5, 6, 7] }], 4);
  expect(day).toEqual({ timestamp: 1, videos: [[1, 2, 3], [4, 5, 6], [7]] });
});
