/*
 * Checks season paging, failures and favourites by running the reducer and sagas together against
 * a mocked `get`. `openWithSeason` gives a test season 5 with two episodes, a cursor of 2 and more
 * pages to come; `stored` reads that season back through the selector.
 */
import { ContentApi } from '#/content/api';
import { setupTestStore } from '#/testing/setupTestStore';
import { SeasonActions } from './actions';
import { seasonReducer } from './reducer';
import { seasonSagas } from './sagas';
import { SeasonSelectors } from './selectors';

const episode = (id: number, fields = {}) => ({ id, type: 'SEASON_VOD', ...fields });
const open = () => setupTestStore({ season: seasonReducer }, seasonSagas);
const url = 'https://service.example/api/v4/season/5';

/**
 * Only episode 1 permits a download, which the stored season must turn into `isDownloadable`.
 */
const firstPage = {
  id: 5,
  title: 'Season 5',
  episodes: [episode(1, { contentDownload: { permission: 'ALLOWED' } }), episode(2)],
  paging: { lastSeen: 2, moreDataAvailable: true },
};

async function openWithSeason() {
  const test = open();
  test.get.mockResolvedValueOnce({ parsedData: firstPage });
  await test.dispatch(SeasonActions.fetchRequest({ seasonId: 5, rpp: 12 }));
  return test;
}
const stored = (test: ReturnType<typeof open>) => SeasonSelectors.getSeasonById(test.getState(), 5);

test('requests the next page from the cursor and keeps existing episodes', async () => {
  const test = await openWithSeason();
  expect(test.get).toHaveBeenCalledWith(url, { queryParams: { rpp: 12 } });

  // Repeats episode 2 with a new title and leaves out the season's title, to show that what is
  // stored survives both.
  const lastPage = {
    id: 5,
    episodes: [episode(2, { title: 'Again' }), episode(3)],
    paging: { lastSeen: 3, moreDataAvailable: false },
  };
  test.get.mockResolvedValueOnce({ parsedData: lastPage });
  await test.dispatch(SeasonActions.fetchNextRequest({ seasonId: 5, rpp: 12 }));
  // The action gave no cursor, so 2 comes from the stored paging.
  expect(test.get).toHaveBeenLastCalledWith(url, { queryParams: { lastSeen: 2, rpp: 12 } });
  expect(stored(test)).toMatchObject({
    title: 'Season 5',
    episodes: [
      { id: 1, isDownloadable: true },
      { id: 2, isDownloadable: false },
      { id: 3, isDownloadable: false },
    ],
    paging: { moreDataAvailable: false },
  });
  expect(stored(test)?.episodes[1]).not.toHaveProperty('title');

  // The last page said that no more data is available, so this request must not reach the API and
  // the count stays at 2.
  await test.dispatch(SeasonActions.fetchNextRequest({ seasonId: 5 }));
  expect(test.get).toHaveBeenCalledTimes(2);
  // An explicit cursor is sent even so.
  await test.dispatch(SeasonActions.fetchNextRequest({ seasonId: 5, lastSeen: 1 }));
  expect(test.get).toHaveBeenLastCalledWith(url, { queryParams: { lastSeen: 1 } });
});

test.each([
  ['a failed fetch', () => Promise.reject(new Error('Network request failed'))],
  ['a page that is no answer', async () => ({ parsedData: '<html>Welcome to the hotel</html>' })],
])('%s keeps the season', async (_what, response) => {
  const test = await openWithSeason();
  test.get.mockImplementationOnce(response);
  await test.dispatch(SeasonActions.fetchRequest({ seasonId: 5 }));
  expect(test.getState().season).toMatchObject({ error: true, isFetching: false, ids: [5] });
  expect(stored(test)?.episodes).toHaveLength(2);
});

test('keeps an id from a deep link within one URL path segment', async () => {
  const test = open();
  await test.dispatch(SeasonActions.fetchRequest({ seasonId: '5/../x?y' }));
  // `replace` changes the first 5, which is the id, as the URL has no other.
  expect(test.get.mock.calls[0][0]).toBe(url.replace('5', '5%2F..%2Fx%3Fy'));
  await test.dispatch(SeasonActions.fetchRequest({ seasonId: '..' }));
  // Still the one call from before: `..` must fail before a request goes out.
  expect(test.get).toHaveBeenCalledTimes(1);
  expect(test.getState().season.error).toBe(true);
});

describe('a favourite episode', () => {
  const favourite = { id: 2, favourite: true, collectionId: 5 };

  test('is marked once the API confirms it', async () => {
    const test = await openWithSeason();
    // The spy works because the saga looks the method up on `ContentApi` when it runs.
    const create = jest.spyOn(ContentApi, 'createVodFavourite').mockResolvedValueOnce({});
    await test.dispatch(SeasonActions.favouriteRequest(favourite));
    expect(create).toHaveBeenCalledWith(2);
    // Episode 1 has no `favourite` field, hence undefined.
    expect(stored(test)?.episodes.map(({ favourite: is }) => is)).toEqual([undefined, true]);
  });

  test.each([
    ['the web service refuses', () => Promise.reject(new Error('refused')), favourite],
    ['the season is not there', async () => ({}), { ...favourite, collectionId: 6 }],
  ])('changes nothing when %s', async (_case, response, request) => {
    const test = await openWithSeason();
    const before = test.getState();
    jest.spyOn(ContentApi, 'createVodFavourite').mockImplementationOnce(response);
    await test.dispatch(SeasonActions.favouriteRequest(request));
    // `toBe` demands the same object, so even an equal copy of the state would fail. The case of
    // season 6 passes because the reducer returns its state as it is when it finds no such season.
    expect(test.getState()).toBe(before);
  });
});
