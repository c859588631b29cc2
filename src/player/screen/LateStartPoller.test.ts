import type { VideoSessionView } from '../video/types';
import { LateStartPoller } from './LateStartPoller';

jest.mock('../video/VideoTransformers', () => ({ hasStreamInfo: () => true }));

it.each([
  ['reloads an event that starts ahead of schedule', 60_000, 1],
  ['keeps an event that starts on time', -1000, 0],
])('with a stream already loaded, %s', (_case, startsIn, reloads) => {
  const reload = jest.fn();
  const poller = new LateStartPoller(reload);
  const startDate = Date.now() + startsIn;
  for (const live of [false, true, true]) {
    const session = { isFetching: false, video: { type: 'LIVE', live, startDate } };
    poller.update(session as unknown as VideoSessionView);
  }
  expect(reload).toHaveBeenCalledTimes(reloads);
});
