/*
 * Runs the reducer and sagas of the popular rows in a test store with a mocked `get`, then checks
 * the slice or the output of the selectors. The tests share a start in which the first page has
 * loaded: one live event with no further page, and two VODs with two more pages to come.
 */
import { contentReducer } from '#/content/reducer';
import { setupTestStore } from '#/testing/setupTestStore';
import { PopularActions } from './actions';
import { popularReducer } from './reducer';
import { popularSagas } from './sagas';
import { PopularSelectors } from './selectors';

const event = (id: number) => ({ id, type: 'LIVE' });
const vod = (id: number) => ({ id, type: 'VOD' });
const response = {
  popularEvents: { events: [event(1)], page: 1, totalPages: 1 },
  popularVods: { vods: [vod(1), vod(2)], page: 1, totalPages: 3 },
};

async function openWithFirstPage() {
  // The popular slice stores just ids, so the content reducer is needed for the selectors to find
  // the items.
  const test = setupTestStore({ content: contentReducer, popular: popularReducer }, popularSagas);
  test.get.mockResolvedValueOnce({ parsedData: response });
  await test.dispatch(PopularActions.fetchPopularRequest());
  return test;
}

test('one response fills both rows', async () => {
  const { get, getState } = await openWithFirstPage();
  expect(get).toHaveBeenCalledWith('/popular', undefined);
  expect(PopularSelectors.getEventsState(getState())).toMatchObject({
    bucketId: 'popularEvents',
    contentList: [event(1)],
    isFetching: false,
    paging: { moreDataAvailable: false },
    rowTypeData: { title: 'popularEvents' },
    type: 'LIVE',
  });
  expect(PopularSelectors.getVodsState(getState())).toMatchObject({
    contentList: [vod(1), vod(2)],
    paging: { moreDataAvailable: true, page: 1 },
    type: 'VOD',
  });
});

test('appends the next page to its row without deduplicating', async () => {
  const test = await openWithFirstPage();
  const request = { bucketId: 'popularVods', p: 2, resultsPerPage: 5 } as const;
  // VOD 2 arrives again, as if the list had shifted between requests; ids 1, 2 and 2, 3 are joined
  // as 1, 2, 2, 3.
  test.get.mockResolvedValueOnce({
    parsedData: { vods: [vod(2), vod(3)], page: 2, totalPages: 3 },
  });
  await test.dispatch(PopularActions.fetchPopularNextPageRequest(request));
  // The whole request goes out as the query, `bucketId` included.
  expect(test.get).toHaveBeenLastCalledWith('/popular/vods', { queryParams: request });
  expect(test.getState().popular.popularVods).toMatchObject({
    ids: ['VOD.1', 'VOD.2', 'VOD.2', 'VOD.3'],
    isFetchingNext: false,
    paging: { page: 2 },
  });
  expect(test.getState().popular.popularEvents.ids).toEqual(['LIVE.1']);
});

test('a failure in one row flags both and keeps their items', async () => {
  const test = await openWithFirstPage();
  test.get.mockRejectedValueOnce(new Error('Network request failed'));
  await test.dispatch(
    PopularActions.fetchPopularNextPageRequest({
      bucketId: 'popularEvents',
      p: 2,
      resultsPerPage: 5,
    }),
  );
  // The request was for events, but the failure action names no row, so the VOD row is flagged
  // too.
  for (const row of Object.values(test.getState().popular)) {
    expect(row).toMatchObject({ error: true, isFetchingNext: false });
    expect(row.ids).not.toHaveLength(0);
  }
});
