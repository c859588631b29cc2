import { applyMiddleware, legacy_createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { all, call } from 'redux-saga/effects';
import type { AppAction, RootState } from '#/base/store';
import { flushPromises } from '#/testing/flushPromises';
import { ContentActions, ContentActionTypes as Types } from './actions';
import { heartbeatsReducer } from './heartbeats/reducer';
import { contentReducer } from './reducer';
import { contentSagas } from './sagas';
import type { ContentItem } from './types';

const mockResponse = jest.fn();
jest.mock('#/realm/DependencyManager', () => {
  const sendRequest = async (url: string, options?: object) => ({
    parsedData: await mockResponse(url, options),
  });
  return {
    http: () => ({
      baseUrl: '/v2',
      get: sendRequest,
      put: sendRequest,
      delete: sendRequest,
      post: sendRequest,
    }),
  };
});
jest.mock('#/labels/dates/timeZones', () => ({ getTimezoneOffset: () => 'Europe/London' }));

const vod = (id: number, fields: Partial<ContentItem> = {}) => ({ id, type: 'VOD', ...fields });
const paging = (lastSeen: string | null) => ({ lastSeen, moreDataAvailable: !!lastSeen });
const row = (exid: string, ...ids: number[]) => ({
  exid,
  type: 'VOD_VIDEO',
  contentList: ids.map(id => vod(id)),
  paging: paging(`${exid}-next`),
});

/** A store with only the content slice, plus a log of dispatched actions. */
function setStore() {
  const actions: AppAction[] = [];
  const sagas = createSagaMiddleware();
  const reducer = (state: Partial<RootState> | undefined, action: AppAction) => {
    actions.push(action);
    return {
      content: contentReducer(state?.content, action),
      heartbeats: heartbeatsReducer(state?.heartbeats, action),
    };
  };
  const store = legacy_createStore(reducer, applyMiddleware(sagas));
  sagas.run(function* () {
    yield all(contentSagas.map(watcher => call(watcher)));
  });
  actions.length = 0;

  const send = async (...sent: AppAction[]) => {
    actions.length = 0;
    for (const action of sent) store.dispatch(action);
    await flushPromises();
    return actions.map(({ type }) => type);
  };
  return { send, actions, getContent: () => store.getState().content };
}

const sentQuery = (call = -1) => {
  const { queryParams = {} } = mockResponse.mock.calls.at(call)?.[1] ?? {};
  return Object.entries(queryParams)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${name}=${value}`)
    .join('&');
};
const sentPath = () => mockResponse.mock.calls.at(-1)?.[0];

beforeEach(() => mockResponse.mockReset());

test('requests a section with defaults, paginates from its cursor and clears it on refresh', async () => {
  const { send, getContent } = setStore();
  mockResponse.mockResolvedValue({ buckets: [row('b1', 1)], paging: paging('p1') });
  const sectionProps = { resultPerPage: 0 };
  const request = { section: 'home', sectionProps };
  await send(ContentActions.fetchContentRequest(request));
  const defaults =
    'bpp=5&rpp=5&displaySectionLinkBuckets=SHOW&displayEpgBuckets=HIDE' +
    '&displayEmptyBucketShortcuts=SHOW';
  expect(sentQuery()).toBe(`${defaults}&bspp=20&premiereEventContentDisplay=SHOW`);

  await send(ContentActions.fetchContentNextPageRequest(request));
  expect(sentQuery()).toContain('lastSeen=p1');
  expect(getContent().sections.home).toMatchObject({ bucketIds: ['b1'], isFetchingNext: false });

  const types = await send(ContentActions.fetchContentRequest({ ...request, isRefresh: true }));
  expect(types).toEqual([
    Types.FETCH_CONTENT_REQUEST,
    Types.EMPTY_SECTION,
    Types.FETCH_CONTENT_SUCCESS,
  ]);

  await send(ContentActions.fetchContentRequest({ section: 'schedule' }));
  expect(sentQuery()).toContain('zo=Europe/London');
});

test('paginates a row from its own cursor and can retry after a failure', async () => {
  const { send, getContent } = setStore();
  mockResponse.mockResolvedValueOnce({ buckets: [row('b1', 1)], paging: paging('p1') });
  await send(ContentActions.fetchContentRequest({ section: 'home' }));

  const next = { section: 'home', bucketId: 'b1', sectionProps: { lastSeen: 'other' } };
  mockResponse.mockRejectedValueOnce({ status: 503 });
  await send(ContentActions.fetchContentNextPageRequest(next));
  expect(getContent().buckets.b1).toMatchObject({ contentList: ['VOD.1'], error: true });

  mockResponse.mockResolvedValueOnce(row('b1', 1, 2));
  await send(ContentActions.fetchContentNextPageRequest(next));
  expect(sentPath()).toBe('/v4/content/home/bucket/b1');
  expect(sentQuery()).toBe('rpp=5&lastSeen=b1-next&premiereEventContentDisplay=SHOW');
  expect(getContent().buckets.b1?.contentList).toEqual(['VOD.1', 'VOD.2']);
  expect(getContent().sections.home?.paging).toEqual(paging('p1'));
});

test('drops responses to requests made before a refresh', async () => {
  const { send, getContent } = setStore();
  const request = { section: 'home' };
  const first = { buckets: [row('b1', 1), row('b2', 2)], paging: paging('p1') };
  mockResponse.mockResolvedValueOnce(first);
  await send(ContentActions.fetchContentRequest(request));

  // The in-flight pages resolve before the refresh does.
  let refreshed = (_response: object) => {};
  mockResponse.mockResolvedValueOnce({ buckets: [row('b3', 3)], paging: paging('p2') });
  mockResponse.mockResolvedValueOnce(row('b2', 4));
  mockResponse.mockReturnValueOnce(
    new Promise(resolve => {
      refreshed = resolve;
    }),
  );
  await send(
    ContentActions.fetchContentNextPageRequest(request),
    ContentActions.fetchContentNextPageRequest({ ...request, bucketId: 'b2' }),
    ContentActions.fetchContentRequest({ ...request, isRefresh: true }),
  );
  expect(getContent().sections.home).toMatchObject({ bucketIds: [], isFetching: true });
  refreshed(first);
  await send();
  expect(getContent().sections.home).toMatchObject({ bucketIds: ['b1', 'b2'], isFetching: false });
});

test('updates a section in place, and keeps the pages that were loaded', async () => {
  const { send, getContent } = setStore();
  const request = { section: 'home' };
  const guide = { exid: 'g', type: 'EPG', contentList: [{ type: 'EPG', categoryId: 1 }] };
  const ended = { ...row('ended', 1), paging: paging(null) };
  const live = { ...row('live', 2), paging: paging(null) };
  mockResponse.mockResolvedValueOnce({ buckets: [ended, row('b1', 3, 4), guide] });
  await send(ContentActions.fetchContentRequest(request));
  mockResponse.mockResolvedValueOnce(row('b1', 5));
  await send(ContentActions.fetchContentNextPageRequest({ ...request, bucketId: 'b1' }));

  const before = getContent();
  const onSuccess = jest.fn();
  const update = ContentActions.fetchContentRequest({ ...request, isUpdate: true, onSuccess });
  mockResponse.mockRejectedValueOnce({ status: 503 }).mockResolvedValueOnce('<html>');
  await send(update, update);
  expect(getContent()).toBe(before);
  expect(onSuccess).not.toHaveBeenCalled();

  mockResponse.mockResolvedValueOnce({ buckets: [live, row('b1', 6, 3), guide] });
  await send(update);
  const { buckets, sections } = getContent();
  expect(sections.home).toMatchObject({ bucketIds: ['live', 'b1', 'g'], isFetching: false });
  expect(buckets.b1?.contentList).toEqual(['VOD.6', 'VOD.3', 'VOD.4', 'VOD.5']);
  expect(buckets.g).toBe(before.buckets.g);
  expect(buckets).not.toHaveProperty('ended');
  expect(onSuccess).toHaveBeenCalledTimes(1);
});

test("an update of a section's first page keeps the rows of later pages, also anchored ones", async () => {
  const { send, getContent } = setStore();
  const request = { section: 'home' };
  const first = {
    buckets: [row('b1'), row('b2')],
    bucketShortcuts: { items: [{ exid: 'b2' }, { exid: 'b4' }] },
    paging: paging('p1'),
  };
  mockResponse.mockResolvedValueOnce(first);
  await send(ContentActions.fetchContentRequest(request));
  const second = { buckets: [row('b3'), row('b4')], paging: paging('p2') };
  mockResponse.mockResolvedValueOnce(second);
  await send(ContentActions.fetchContentNextPageRequest(request));
  expect(getContent().sections.home?.bucketIds).toEqual(['b2', 'b4', 'b1', 'b3']);

  mockResponse.mockResolvedValueOnce({ ...first, buckets: [row('live'), ...first.buckets] });
  await send(ContentActions.fetchContentRequest({ ...request, isUpdate: true }));
  const { buckets, sections } = getContent();
  expect(sections.home?.paging).toEqual(paging('p2'));
  expect(sections.home?.bucketIds).toEqual(['b2', 'b4', 'live', 'b1', 'b3']);
  expect(Object.keys(buckets).sort()).toEqual(['b1', 'b2', 'b3', 'b4', 'live']);
});

test.each(['arrives', 'fails'])("drops a row's page that %s after a reload", async outcome => {
  const { send, getContent } = setStore();
  const page = (lastSeen: string, ...ids: number[]) => ({
    buckets: [{ ...row('b1', ...ids), paging: paging(lastSeen) }],
  });
  const getRow = () => getContent().buckets.b1;
  const request = { section: 'news' };
  const next = ContentActions.fetchContentNextPageRequest({ ...request, bucketId: 'b1' });
  mockResponse.mockResolvedValueOnce(page('p1', 1));
  await send(ContentActions.fetchContentRequest(request));
  mockResponse.mockResolvedValueOnce(page('p2', 2));
  await send(next);
  expect(getRow()?.contentList).toEqual(['VOD.1', 'VOD.2']);

  const late = Promise.withResolvers<object>();
  mockResponse.mockReturnValueOnce(late.promise).mockResolvedValueOnce(page('p1', 1));
  await send(next);
  await send(ContentActions.fetchContentRequest(request));
  if (outcome === 'fails') late.reject({ status: 503 });
  else late.resolve(page('p3', 3));
  await flushPromises();
  expect(getRow()).toMatchObject({ contentList: ['VOD.1'], paging: paging('p1') });
  expect(getRow()?.isFetchingNext).toBeFalsy();
  expect([getRow()?.error, getContent().sections.news?.error]).not.toContain(true);
});

test('EPG rows and windows are fetched concurrently, and only a repeat is dropped', async () => {
  const { send, getContent } = setStore();
  const guide = (exid: string) => ({ ...row(exid), type: 'EPG' });
  mockResponse.mockResolvedValueOnce({ buckets: [guide('g1'), guide('g2')], paging: paging(null) });
  await send(ContentActions.fetchContentRequest({ section: 'home' }));

  mockResponse.mockResolvedValue({ channels: {} });
  const sendRequest = (bucketId: string, to = 1) =>
    ContentActions.fetchEPGNextProgrammesRequest({ bucketId, from: 0, to });
  const types = await send(
    sendRequest('g1'),
    sendRequest('g1', 2),
    sendRequest('g2'),
    sendRequest('g2'),
  );
  expect(types.filter(type => type === Types.FETCH_EPG_NEXT_PROGRAMME_SUCCESS)).toHaveLength(3);
  for (const id of ['g1', 'g2']) expect(getContent().buckets[id]?.isFetchingNext).toBe(false);
});

test('paginates a playlist even when its response looks like a row', async () => {
  const { send, getContent } = setStore();
  const playlist = { id: 4, type: 'PLAYLIST', paging: paging('p1') };
  const request = {
    section: 'playlist',
    endpoint: '/playlist',
    id: 4,
    bucketId: 'PLAYLIST.4',
    sectionProps: { resultPerPage: 12 },
  };
  mockResponse.mockResolvedValueOnce({ ...playlist, vods: [vod(1)] });
  await send(ContentActions.fetchContentRequest(request));
  expect(sentQuery()).toMatch(/^rpp=12&/);

  mockResponse.mockResolvedValueOnce({ ...playlist, vods: [vod(2)], paging: paging(null) });
  await send(ContentActions.fetchContentNextPageRequest(request));
  expect(sentPath()).toBe('/v4/playlist/4');
  expect(sentQuery()).toContain('lastSeen=p1');
  expect(getContent().buckets['PLAYLIST.4']).toMatchObject({
    contentList: ['VOD.1', 'VOD.2'],
    paging: paging(null),
  });
});

test('fetches an item when missing or forced, and keeps only the latest response', async () => {
  const { send, getContent } = setStore();
  mockResponse.mockImplementation(async (url: string) => vod(Number(url.split('/').at(-1))));
  const fetchById = (id: number, force = false) =>
    ContentActions.fetchContentByIdRequest({ id, type: 'VOD', force });
  await send(fetchById(1), fetchById(2));
  expect(Object.keys(getContent().contents)).toEqual(['VOD.2']);

  mockResponse.mockClear();
  await send(fetchById(2));
  expect(mockResponse).not.toHaveBeenCalled();
  await send(fetchById(2, true));
  expect(mockResponse).toHaveBeenCalledTimes(1);
});

test('falls back to the videos of the event when fetching an item fails', async () => {
  const { send, getContent } = setStore();
  mockResponse.mockRejectedValueOnce({ status: 404 });
  mockResponse.mockResolvedValueOnce({ contentItems: [vod(9)], paging: paging(null) });
  const types = await send(ContentActions.fetchContentByIdRequest({ id: 87, type: 'LIVE' }));
  expect(types).toEqual([
    Types.FETCH_CONTENT_BY_ID_REQUEST,
    Types.FETCH_CONTENTS_BY_EVENT_ID_REQUEST,
    Types.FETCH_CONTENT_FAILURE,
    Types.FETCH_CONTENTS_BY_EVENT_ID_SUCCESS,
  ]);
  expect(getContent().events[87]?.contentList).toEqual(['VOD.9']);
});

test('updates a favourite only after the API confirms it', async () => {
  const { send, getContent } = setStore();
  await send(ContentActions.fetchContentByIdSuccess(vod(1)));
  const request = ContentActions.favouriteContentRequest({ id: 1, type: 'VOD', favourite: true });
  mockResponse.mockRejectedValueOnce({ status: 500 });
  expect(await send(request)).toContain(Types.FAVOURITE_CONTENT_FAILURE);
  expect(getContent().contents['VOD.1']?.favourite).toBeUndefined();
  mockResponse.mockResolvedValueOnce({});
  await send(request);
  expect(getContent().contents['VOD.1']?.favourite).toBe(true);
});

test('marks every channel favourited in quick succession', async () => {
  const { send, getContent } = setStore();
  const channel = (channelId: number) => ({
    ...vod(channelId),
    type: 'EPG',
    categoryId: 3,
    channelId,
  });
  const contentList = [channel(45), channel(46)];
  const buckets = [{ ...row('g1'), type: 'EPG', contentList }];
  await send(ContentActions.fetchContentSuccess({ section: 'home', buckets }));

  mockResponse.mockResolvedValue({});
  const choose = (id: number) =>
    ContentActions.favouriteEPGChannelRequest({ channelIds: [id], shouldFavourite: true });
  await send(choose(45), choose(46));
  const { contents } = getContent();
  expect([contents['EPG.3.45'], contents['EPG.3.46']]).toMatchObject([
    { favourite: true },
    { favourite: true },
  ]);
});

test('keeps the programmes of a channel when seeking back finds no older ones', async () => {
  const { send } = setStore();
  const request = { channelId: '45', contentId: 7, from: 0, to: 1 };
  const times = { startDate: '2024-01-03T10:00:00Z', endDate: '2024-01-03T11:00:00Z' };
  mockResponse.mockResolvedValueOnce({ channels: { 45: [times] } });
  const fetched = await send(ContentActions.fetchPastProgrammes(request));
  expect(fetched).toEqual([Types.FETCH_PAST_PROGRAMMES, Types.UPDATE_PROGRAMMING_INFO]);
  for (const response of [{}, { channels: {} }, { channels: { 45: [] } }]) {
    mockResponse.mockResolvedValueOnce(response);
    const types = await send(ContentActions.fetchPastProgrammes(request));
    expect(types).toEqual([Types.FETCH_PAST_PROGRAMMES]);
  }
});

test('updates premieres that started or ended and leaves ongoing ones unchanged', async () => {
  const { send, actions } = setStore();
  const premiere = (id: number, minutes: number, isPremiereVodCurrentlyLive: boolean) => ({
    ...vod(id, { duration: 600, isPremiereVodCurrentlyLive }),
    premiereRelease: {
      type: 'PREMIERE',
      state: 'RELEASED',
      scheduledAt: new Date(Date.now() + minutes * 60_000).toISOString(),
    },
  });
  const data = {
    'VOD.1': premiere(1, -5, false),
    'VOD.2': premiere(2, -5, true),
    'VOD.3': premiere(3, -60, true),
    'VOD.4': premiere(4, -60, false),
    'VOD.5': premiere(5, 5, false),
  };
  await send({ type: '[Algolia Search] FETCH_SUCCESS', payload: { data } });
  await send(ContentActions.fetchUpdateUpcomingPremiereVods());
  expect(actions.at(-1)?.payload).toEqual({
    1: { isPremiereVodCurrentlyLive: true, shouldRemoveRelease: false },
    3: { isPremiereVodCurrentlyLive: false, shouldRemoveRelease: true },
    4: { isPremiereVodCurrentlyLive: false, shouldRemoveRelease: true },
  });
});

it('requests no shortcuts for a section that is not in the store', async () => {
  const { send } = setStore();
  await send(
    ContentActions.fetchContentBucketShortcutsRequest({ section: 'zzz', sectionProps: {} }),
  );
  expect(mockResponse).not.toHaveBeenCalled();
});
