import { contentReducer } from '#/content/reducer';
import { flushPromises } from '#/testing/flushPromises';
import { setupTestStore } from '#/testing/setupTestStore';
import { UpcomingActions } from './actions';
import { upcomingReducer } from './reducer';
import { upcomingSagas } from './sagas';
import type { UpcomingQuery } from './types';

const event = (id: number) => ({ id, type: 'LIVE' });
const open = () =>
  setupTestStore({ content: contentReducer, upcoming: upcomingReducer }, upcomingSagas);

test.each<[UpcomingQuery, object]>([
  [{}, { p: 1, rpp: 25 }],
  [
    { p: 2, rpp: 5, displayGeoblockedLive: false, bucketId: 'upcomingEvents' },
    { p: 2, rpp: 5, displayGeoblockedLive: false, bucketId: 'upcomingEvents' },
  ],
  [{ bucketId: '' }, { p: 1, rpp: 25 }],
])('%j is requested as %j', async (query, queryParams) => {
  const test = open();
  await test.dispatch(UpcomingActions.fetchRequest(query));
  expect(test.get).toHaveBeenCalledWith('/event/upcoming', { queryParams });
});

test('appends only new events, and can retry after a failed page', async () => {
  const test = open();
  test.get
    .mockResolvedValueOnce({ parsedData: { events: [event(1), event(2)], page: 1, totalPages: 3 } })
    .mockResolvedValueOnce({ parsedData: { events: [event(2), event(3)], page: 2, totalPages: 3 } })
    .mockRejectedValueOnce(new Error('Network request failed'))
    .mockResolvedValueOnce({ parsedData: { page: 3, totalPages: 3 } });

  await test.dispatch(UpcomingActions.fetchRequest({}));
  await test.dispatch(UpcomingActions.fetchNextPageRequest({ p: 2 }));
  const ids = ['LIVE.1', 'LIVE.2', 'LIVE.3'];
  expect(test.getState().upcoming).toMatchObject({ ids, paging: { moreDataAvailable: true } });

  await test.dispatch(UpcomingActions.fetchNextPageRequest({ p: 3 }));
  expect(test.getState().upcoming).toMatchObject({
    ids,
    error: true,
    isFetching: false,
    paging: { moreDataAvailable: true },
  });

  await test.dispatch(UpcomingActions.fetchNextPageRequest({ p: 3 }));
  expect(test.getState().upcoming).toMatchObject({
    ids,
    error: false,
    paging: { moreDataAvailable: false },
  });
});

test('drops a next page that arrives after a refresh has begun', async () => {
  const test = open();
  let respond = (_response: object) => {};
  test.get
    .mockReturnValueOnce(new Promise(resolve => (respond = resolve)))
    .mockResolvedValueOnce({ parsedData: { events: [event(1)], page: 1, totalPages: 3 } });
  await test.dispatch(UpcomingActions.fetchNextPageRequest({ p: 3 }));
  await test.dispatch(UpcomingActions.fetchRequest({}));
  respond({ parsedData: { events: [event(3)], page: 3, totalPages: 3 } });
  await flushPromises();
  expect(test.getState().upcoming).toMatchObject({ ids: ['LIVE.1'], paging: { page: 1 } });
});
