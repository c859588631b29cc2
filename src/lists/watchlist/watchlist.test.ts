import { applyMiddleware, combineReducers, legacy_createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { all, call } from 'redux-saga/effects';
import type { RootState } from '#/base/store';
import { ContentActions } from '#/content/actions';
import { heartbeatsReducer } from '#/content/heartbeats/reducer';
import { contentReducer } from '#/content/reducer';
import { ContentSection } from '#/content/vocabulary';
import { flushPromises } from '#/testing/flushPromises';
import { WatchlistActions } from './actions';
import { watchlistReducer } from './reducer';
import { watchlistSagas } from './sagas';
import { WatchlistSelectors } from './selectors';
import { getThumbnails } from './transformers';
import type { DetailedWatchlist } from './types';

const mockRequest = jest.fn();
jest.mock('#/realm/DependencyManager', () => {
  const ask = (method: string) => async (url: string, first?: object, second?: object) => {
    const [body, options] = method === 'GET' ? [undefined, first] : [first, second];
    return { parsedData: await mockRequest(`${method} ${url}`, body, options) };
  };
  return {
    http: () => ({
      baseUrl: '/api/v2',
      get: ask('GET'),
      post: ask('POST'),
      put: ask('PUT'),
      delete: ask('DELETE'),
    }),
  };
});

const paging = { lastSeen: null, moreDataAvailable: false };
const vod = (id: number) => ({ id, type: 'VOD', title: `Fight ${id}` });
const list = (watchlistExternalId: number, ...videos: number[]): DetailedWatchlist => ({
  watchlistExternalId,
  name: `List ${watchlistExternalId}`,
  content: videos.map(vod),
  pagingInfo: paging,
});
const myList = (...videos: number[]): DetailedWatchlist => ({
  ...list(99, ...videos),
  systemDefinedType: 'FAVOURITES',
});

function setStore() {
  const sagas = createSagaMiddleware();
  const store = legacy_createStore(
    combineReducers({
      content: contentReducer,
      heartbeats: heartbeatsReducer,
      watchlist: watchlistReducer,
    }),
    applyMiddleware(sagas),
  );
  sagas.run(function* () {
    yield all(watchlistSagas.map(watcher => call(watcher)));
  });
  const getState = () => store.getState() as RootState;
  return {
    getState,
    send: async (action: Parameters<typeof store.dispatch>[0]) => {
      store.dispatch(action);
      await flushPromises();
    },
    getSlice: () => getState().watchlist,
    getIds: (key: string | number) =>
      WatchlistSelectors.getWatchlistById(getState(), key)?.content?.map(({ id }) => id),
  };
}

const refusal = (status: number, body: object) =>
  Object.assign(new Error(), { response: { status } }, body);

beforeEach(() => mockRequest.mockReset());

test('keeps the content of a watchlist when the index is refetched', async () => {
  const { send, getState, getIds, getSlice } = setStore();
  mockRequest.mockResolvedValueOnce(list(7, 1, 2));
  await send(WatchlistActions.fetchContentByIdRequest({ watchlistExternalId: 7 }));
  mockRequest.mockResolvedValueOnce({
    watchlists: [{ watchlistExternalId: 7, name: 'Renamed' }, { watchlistExternalId: 8 }],
    pagingInfo: { lastSeen: 'b', moreDataAvailable: true },
  });
  await send(WatchlistActions.fetchRequest());
  expect(getSlice()).toMatchObject({ ids: [7, 8], isFetching: false, isFetchingById: false });
  expect(getIds(7)).toEqual([1, 2]);

  mockRequest.mockResolvedValueOnce({
    watchlists: [{ watchlistExternalId: 9 }],
    pagingInfo: paging,
  });
  await send(WatchlistActions.fetchNextRequest({ lastSeen: 'b' }));
  const { watchlists, pagingInfo } = WatchlistSelectors.getState(getState());
  expect(watchlists.map(({ watchlistExternalId }) => watchlistExternalId)).toEqual([7, 8, 9]);
  expect(watchlists[0]?.name).toBe('Renamed');
  expect(pagingInfo).toEqual(paging);

  mockRequest.mockResolvedValueOnce(null);
  await send(WatchlistActions.deleteRequest({ watchlistExternalId: '8', ownerExid: 3 }));
  expect(getSlice().ids).toEqual([7, 9]);
  expect(mockRequest.mock.calls.map(([request]) => request)).toEqual([
    'GET /api/v4/user/watchlist/7',
    'GET /api/v3/user/watchlist',
    'GET /api/v3/user/watchlist',
    'DELETE /api/v3/user/watchlist/3/8',
  ]);
});

test.each([
  ['My List, newest first', { systemDefinedType: 'FAVOURITES' }, 'FAVOURITES', [3, 1, 2]],
  ['a list of the user, newest last', { watchlistExternalId: '7' }, '7', [1, 2, 3]],
])('adds optimistically to %s', async (_name, target, key, shown) => {
  const { send, getState, getSlice, getIds } = setStore();
  await send(WatchlistActions.fetchByIdSuccess(myList(1, 2)));
  await send(WatchlistActions.fetchByIdSuccess(list(7, 1, 2)));
  await send(WatchlistActions.fetchByIdSuccess(list(8, 3)));

  let response: (body?: object) => void = () => {};
  mockRequest.mockReturnValueOnce(new Promise(resolve => (response = resolve)));
  const callback = jest.fn();
  const content = [3, 1].map(id => ({ contentType: 'VOD', id: String(id) }));
  await send(WatchlistActions.addContentRequest({ ...target, content, callback }));
  expect(getIds(key)).toEqual(shown);
  expect(getSlice().isAdding).toBe(true);

  const refetched = key === 'FAVOURITES' ? myList(3, 1) : list(7, 3, 1);
  mockRequest.mockResolvedValueOnce(refetched);
  response();
  await flushPromises();
  expect(getIds(key)).toEqual([3, 1]);
  expect(getSlice().isAdding).toBe(false);
  expect(callback).toHaveBeenCalledTimes(1);
  expect(getState().content.contents['VOD.3']?.watchlists).toMatchObject([
    { watchlistExternalId: refetched.watchlistExternalId },
  ]);
  const favourites = getState().content.sections[ContentSection.FAVOURITE];
  expect(Boolean(favourites?.bucketIds.length)).toBe(key === 'FAVOURITES');
});

test.each([
  ['a duplicate', 409, { duplicatedContent: [1], messages: ['x'] }, ['duplicatedItemMessage']],
  ['a list that others own', 404, { messages: ['not yours'] }, ['not yours']],
])(
  'rolls back a rejected addition of %s and stores the error',
  async (_name, status, body, messages) => {
    const { send, getSlice, getIds } = setStore();
    await send(WatchlistActions.fetchByIdSuccess(list(7, 1)));
    mockRequest.mockRejectedValueOnce(refusal(status, body));
    const callback = jest.fn();
    const content = [{ contentType: 'VOD', id: '2' }];
    await send(WatchlistActions.addContentRequest({ watchlistExternalId: 7, content, callback }));
    expect(getIds(7)).toEqual([1]);
    expect(getSlice()).toMatchObject({ isAdding: false, error: { status, messages } });
    expect(callback).not.toHaveBeenCalled();
    await send(WatchlistActions.clearError());
    expect(getSlice().error).toBeUndefined();
  },
);

test('removes an item once the API confirms it, and fails without a watchlist identifier', async () => {
  const { send, getSlice, getIds } = setStore();
  await send(WatchlistActions.fetchByIdSuccess(myList(1, 2)));
  const removal = { contentType: 'VOD', contentId: 1 };
  await send(WatchlistActions.removeContentRequest(removal));
  expect(getSlice().error).toEqual({ status: 400, messages: ['Missing watchlist identifier'] });
  expect(mockRequest).not.toHaveBeenCalled();

  mockRequest.mockResolvedValueOnce(null).mockResolvedValueOnce(myList(2));
  await send(
    WatchlistActions.removeContentRequest({ ...removal, systemDefinedType: 'FAVOURITES' }),
  );
  expect(mockRequest.mock.calls[0]?.[0]).toBe(
    'DELETE /api/v4/user/watchlist/FAVOURITES/content/VOD/1',
  );
  expect(getIds('FAVOURITES')).toEqual([2]);
  expect(getSlice().error).toBeUndefined();
});

test('a removal keeps the mark of items beyond the refetched first page', async () => {
  const { send, getState } = setStore();
  const watchlists = [{ watchlistExternalId: 7 }];
  const content = [1, 2, 3].map(id => ({ ...vod(id), watchlists }));
  await send(WatchlistActions.fetchByIdSuccess({ ...list(7), content }));
  const firstPage = { ...list(7, 2), pagingInfo: { lastSeen: 'a', moreDataAvailable: true } };
  mockRequest.mockResolvedValueOnce(null).mockResolvedValueOnce(firstPage);
  const removal = { watchlistExternalId: 7, contentType: 'VOD', contentId: 1 };
  await send(WatchlistActions.removeContentRequest(removal));
  const marks = [1, 2, 3].map(id => getState().content.contents[`VOD.${id}`]?.watchlists);
  expect(marks).toEqual([[], watchlists, watchlists]);
});

test('a removal keeps the pages that were loaded', async () => {
  const { send, getSlice, getIds } = setStore();
  const more = (lastSeen: string) => ({ lastSeen, moreDataAvailable: true });
  await send(WatchlistActions.fetchByIdSuccess({ ...list(7, 1, 2, 3, 4), pagingInfo: more('4') }));
  const remove = async (contentId: number, ...firstPage: number[]) => {
    mockRequest
      .mockResolvedValueOnce(null)
      .mockResolvedValueOnce({ ...list(7, ...firstPage), pagingInfo: more('first') });
    const removal = { watchlistExternalId: 7, contentType: 'VOD', contentId };
    await send(WatchlistActions.removeContentRequest(removal));
    return [getIds(7), getSlice().data[7]?.pagingInfo?.lastSeen];
  };
  expect(await remove(1, 2, 3)).toEqual([[2, 3, 4], '4']);
  // The next page would have to follow the removed item.
  expect(await remove(4, 2)).toEqual([[2], 'first']);
});

test('a change that the API accepted counts, even if the refetch after it fails', async () => {
  const { send, getSlice, getIds } = setStore();
  await send(WatchlistActions.fetchByIdSuccess(list(7, 1, 2)));
  mockRequest.mockResolvedValueOnce(null).mockRejectedValueOnce(new Error('offline'));
  const onError = jest.fn();
  const removal = { watchlistExternalId: 7, contentType: 'VOD', contentId: 1, onError };
  await send(WatchlistActions.removeContentRequest(removal));
  expect(getIds(7)).toEqual([2]);

  mockRequest.mockResolvedValueOnce(null).mockRejectedValueOnce(new Error('offline'));
  const content = [{ contentType: 'VOD', id: '1' }];
  await send(WatchlistActions.addContentRequest({ watchlistExternalId: 7, content }));
  await send(WatchlistActions.errorRequest({ status: 500 }));
  expect(getIds(7)).toEqual([2, 1]);
  expect(getSlice()).toMatchObject({ isAdding: false, isRemovingVod: false });
  expect(onError).not.toHaveBeenCalled();
});

test('marks the item of a list that was never loaded, even if the refetch fails', async () => {
  const { send, getState } = setStore();
  const getMarks = () => getState().content.contents['VOD.1']?.watchlists ?? [];
  const myListTarget = { systemDefinedType: 'FAVOURITES' } as const;
  const content = [{ contentType: 'VOD', id: '1' }];
  const add = () => send(WatchlistActions.addContentRequest({ ...myListTarget, content }));

  await send(ContentActions.fetchContentByIdSuccess({ ...vod(1), watchlists: [myList()] }));
  mockRequest.mockResolvedValueOnce(null).mockRejectedValueOnce(new Error('offline'));
  const removal = { ...myListTarget, contentType: 'VOD', contentId: 1 };
  await send(WatchlistActions.removeContentRequest(removal));
  expect(getMarks()).toEqual([]);
  mockRequest.mockResolvedValueOnce(null).mockRejectedValueOnce(new Error('offline'));
  await add();
  expect(getMarks()).toMatchObject([myListTarget]);
  mockRequest.mockResolvedValueOnce(null).mockResolvedValueOnce(myList(1));
  await add();
  expect(getMarks()).toHaveLength(1);
});

test('a slow refetch does not bring back an item that was removed meanwhile', async () => {
  const { send, getIds } = setStore();
  const remove = (contentId: number) =>
    send(
      WatchlistActions.removeContentRequest({
        watchlistExternalId: 7,
        contentType: 'VOD',
        contentId,
      }),
    );
  let respond: (body: object) => void = () => {};
  mockRequest
    .mockResolvedValueOnce(null)
    .mockReturnValueOnce(new Promise(resolve => (respond = resolve)));
  await remove(1);
  mockRequest.mockResolvedValue(list(7, 3));
  await remove(2);
  respond(list(7, 2, 3));
  await flushPromises();
  expect(getIds(7)).toEqual([3]);
});

test('appends the next page of a shared watchlist, without duplicates', async () => {
  const { send, getIds } = setStore();
  await send(WatchlistActions.fetchByIdSuccess(list(7, 1)));
  mockRequest.mockResolvedValueOnce(list(7, 1, 2));
  const shared = { watchlistExternalId: 7, ownerExternalId: 9, ownership: 'SHARED' };
  await send(WatchlistActions.fetchNextContentRequest({ ...shared, lastSeen: 'a', rpp: 0 }));
  expect(getIds(7)).toEqual([1, 2]);
  expect(mockRequest).toHaveBeenCalledWith('GET /api/v4/user/watchlist/7/9/', undefined, {
    queryParams: { rpp: 25, lastSeen: 'a' },
  });
});

test.each([
  [
    'watchlists',
    WatchlistActions.fetchNextRequest({ lastSeen: 'b' }),
    WatchlistActions.fetchRequest(),
    (id: number) => ({ watchlists: [list(id)], pagingInfo: paging }),
  ],
  [
    "a watchlist's videos",
    WatchlistActions.fetchNextContentRequest({ watchlistExternalId: 7, lastSeen: 'b' }),
    WatchlistActions.fetchContentByIdRequest({ watchlistExternalId: 7 }),
    (id: number) => list(7, id),
  ],
])('drops a next page of %s that arrives after a refresh has begun', async (...test) => {
  const [, nextPage, refresh, toResponse] = test;
  const { send, getIds, getSlice } = setStore();
  let respond = (_response: object) => {};
  mockRequest
    .mockReturnValueOnce(new Promise(resolve => (respond = resolve)))
    .mockResolvedValueOnce(toResponse(1));
  await send(nextPage);
  await send(refresh);
  respond(toResponse(3));
  await flushPromises();
  const { ids, isFetchingNext, isFetchingNextVods } = getSlice();
  expect([...ids, ...(getIds(7) ?? [])]).toEqual([1]);
  expect([isFetchingNext, isFetchingNextVods]).toEqual([false, false]);
});

test('null fields in a watchlist response do not overwrite stored video data', async () => {
  const { send, getState, getSlice } = setStore();
  const publishedDate = '2024-01-03T10:00:00Z';
  await send(ContentActions.fetchContentByIdSuccess({ ...vod(1), publishedDate }));
  const content = [{ ...vod(1), publishedDate: null }];
  mockRequest.mockResolvedValueOnce({ watchlistExternalId: 7, content, pagingInfo: null });
  await send(WatchlistActions.fetchContentByIdRequest({ watchlistExternalId: 7 }));
  expect(getState().content.contents['VOD.1']).toMatchObject({ publishedDate });
  expect(getSlice().data[7]?.pagingInfo).toEqual(paging);
});

test('passes the id of a new watchlist to the callback', async () => {
  const { send, getSlice } = setStore();
  mockRequest.mockResolvedValueOnce({ id: 12 });
  const callback = jest.fn();
  await send(WatchlistActions.createRequest({ name: ' Knockouts ', callback }));
  expect(mockRequest).toHaveBeenCalledWith(
    'POST /api/v3/user/watchlist',
    { name: ' Knockouts ' },
    undefined,
  );
  expect(callback).toHaveBeenCalledWith(12);
  expect(getSlice()).toMatchObject({ isCreating: false, ids: [] });
});

test('selectors return the same references for unchanged watchlists', async () => {
  const { send, getState } = setStore();
  await send(WatchlistActions.fetchByIdSuccess(myList(1)));
  const select = WatchlistSelectors.makeGetWatchlistBySystemDefinedType();
  const before = [select(getState(), 'FAVOURITES'), WatchlistSelectors.getState(getState())];
  await send({ type: 'something else' });
  const after = [select(getState(), 'FAVOURITES'), WatchlistSelectors.getState(getState())];
  expect(after[0]).toBe(before[0]);
  expect(after[1]).toBe(before[1]);
});

test('a cover uses up to four images, from the field that matches each item type', () => {
  const video = { ...vod(1), thumbnailUrl: 'v', coverUrl: 'no' };
  const playlist = { id: 2, type: 'PLAYLIST', thumbnailUrl: 'no', coverUrl: 'p' };
  expect(getThumbnails([{ ...vod(3) }, { ...video, type: 'LIVE' }, playlist])).toEqual(['p']);
  expect(getThumbnails([video, playlist, video, video, playlist])).toEqual(['v', 'p', 'v', 'v']);
  expect(getThumbnails()).toEqual([]);
});
