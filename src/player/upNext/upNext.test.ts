import { contentReducer } from '#/content/reducer';
import { setupTestStore } from '#/testing/setupTestStore';
import { UpNextActions } from './actions';
import { upNextReducer } from './reducer';
import { upNextSagas } from './sagas';
import { UpNextSelectors } from './selectors';
import type { UpNextRequest } from './types';

const open = () => setupTestStore({ content: contentReducer, upNext: upNextReducer }, upNextSagas);
const vod = (id: number) => ({ id, type: 'VOD' });

it.each<[string, Partial<UpNextRequest>, string]>([
  [
    'playlist',
    { playlistId: 1, watchlistId: 2, watchlistOwnerId: 3 },
    '/v4/playlist/1/adjacentTo/5',
  ],
  ['watchlist', { watchlistId: 2, watchlistOwnerId: 3 }, '/v3/user/watchlist/3/2/adjacentTo/5'],
  ['video alone', { watchlistId: 2 }, '/v4/vod/5/adjacent'],
])('requests the adjacent videos for the %s', async (_case, collection, path) => {
  const test = open();
  test.get.mockResolvedValue({ parsedData: {} });
  await test.dispatch(UpNextActions.fetchRequest({ videoId: 5, sessionId: 7, ...collection }));
  expect(test.get).toHaveBeenCalledWith(`https://service.example/api${path}`, {
    queryParams: { size: '5' },
  });
});

it('stores adjacent videos per session, in viewing order', async () => {
  const test = open();
  const getData = (sessionId: number) => UpNextSelectors.getUpNextData(test.getState(), sessionId);
  expect(getData(7)).toMatchObject({ isFetching: true, followingVods: [] });

  const response = { followingVods: [vod(6), vod(8)], watchOrder: { following: [vod(8), vod(9)] } };
  test.get.mockResolvedValueOnce({ parsedData: response });
  await test.dispatch(UpNextActions.fetchRequest({ videoId: 5, sessionId: 7 }));
  expect(getData(7).followingVods.map(({ id }) => id)).toEqual([8]);

  test.get.mockRejectedValueOnce({ status: 500 });
  await test.dispatch(UpNextActions.fetchRequest({ videoId: 6, sessionId: 7 }));
  expect(getData(7)).toMatchObject({ error: true, isFetching: false, videoId: 6 });
  expect(getData(7).followingVods).toHaveLength(1);
  expect(getData(8).followingVods).toHaveLength(0);
});
