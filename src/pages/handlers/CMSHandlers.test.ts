import { navigateToVideoIfHasAccess } from '#/components/access/navigateToVideoIfHasAccess';
import { navigateToVideo } from '#/navigation/navigateToVideo';
import { DependencyManager } from '#/realm/DependencyManager';
import { setupTestApp } from '#/testing/setupTestApp';
import { PageManager } from '../engine/PageManager';
import { CMSHandlers } from './CMSHandlers';
import { toSecureUrl } from './pageUrls';
import type { PageProps } from './types';

jest.mock('#/components/access/navigateToVideoIfHasAccess');
jest.mock('#/navigation/navigateToVideo');

function setup(props: PageProps) {
  jest.clearAllMocks();
  const { store } = setupTestApp();
  Object.assign(DependencyManager.instance ?? {}, {
    httpService: { baseUrl: 'http://10.0.2.2:4000/api/v2' },
  });
  const manager = new PageManager();
  CMSHandlers.setHandlers(manager, { componentId: 'screen', ...props });
  return {
    store,
    emit: (type: string, data?: Record<string, unknown>) => manager.handleAction({ type, data }),
    getUrl: () =>
      decodeURIComponent(Object.values(store.getState().view.data ?? {})[0]?.requestedUrl ?? ''),
  };
}

const url = 'http://a.example/grid?facet=old:1&id=5';
const currentSearch = {
  sort: 'title',
  lastSeen: 'c2',
  facetsRequested: 'a:1,2,facet=b:3',
  query: 'q',
};

test.each([
  ['APPLY_VIEW_FILTER', { facets: { a: ['1', '2'], b: [] } }, 'id=5&facet=a:1,2&rpp=20'],
  ['CLEAR_FILTERS', {}, 'id=5&rpp=20'],
  [
    'APPLY_SORT',
    { sort: 'title', sortDirection: 'ASC' },
    'facet=old:1&id=5&sort=title&sortDirection=ASC&rpp=20',
  ],
  [
    'APPLY_SORT',
    { currentSearch, sort: 'relevance', sortDirection: 'ASC' },
    'lastSeen=c2&facet=a:1,2&facet=b:3&query=q&rpp=20',
  ],
])('%s with %j requests %s', (type, data, query) => {
  const { emit, getUrl } = setup({ type: 'grid', id: '5' });
  emit(type, { url, ...data });
  expect(getUrl()).toBe(`https://a.example/grid?${query}`);
});

test('a choice on a page that is being updated keeps the choices before it', () => {
  const { emit, getUrl } = setup({ type: 'search', id: 'search' });
  const data = { url: 'https://a.example/search?query=a' };
  emit('search', { ...data, query: 'abc' });
  emit('APPLY_VIEW_FILTER', { ...data, facets: { type: ['VOD'] } });
  emit('APPLY_SORT', { ...data, sort: 'title' });
  expect(getUrl()).toBe('https://a.example/search?sort=title&query=abc&facet=type:VOD');
});

test.each([
  ['HTTP://a.example/', 'https://a.example/'],
  ['https://a.example/?back=http://b', 'https://a.example/?back=http://b'],
  ['http://localhost.example/', 'https://localhost.example/'],
  ['http://127.0.0.1:80/x', 'http://127.0.0.1:80/x'],
  ['http://10.0.2.2:4000/api/v1/view', 'http://10.0.2.2:4000/api/v1/view'],
])('%s is requested as %s', (given, secure) => {
  setup({ type: 'grid' });
  expect(toSecureUrl(given)).toBe(secure);
});

test.each([
  [
    { id: 'VOD#12#en', type: 'VOD' },
    { id: '12', type: 'VOD' },
  ],
  [
    { id: 12, type: 'LIVE_EVENT' },
    { id: '12', type: 'LIVE' },
  ],
])('the route %j opens %j', (data, item) => {
  setup({ type: 'search' }).emit('route', data);
  expect(navigateToVideoIfHasAccess).toHaveBeenCalledWith('screen', item, { trackingPayload: {} });
});

test('a video page plays within the list that it was opened from', () => {
  const contentContext: PageProps['contentContext'] = [
    { type: 'WATCHLIST', id: 1 },
    { type: 'PLAYLIST', id: 2 },
  ];
  setup({ type: 'VOD', id: 12, contentContext }).emit('play', { id: 12, progress: 30 });
  expect(navigateToVideo).toHaveBeenCalledWith(
    'screen',
    expect.objectContaining({ id: 12, playlistId: 2, resumePosition: 30 }),
  );
});

test('"Continue" plays within the season that the episode was watched in', () => {
  const { emit, store } = setup({
    type: 'series',
    id: 4,
    contentContext: [
      { type: 'SERIES', id: 4 },
      { type: 'SEASON', id: 43 },
    ],
  });
  const watched = { 12: { id: 12, contentContext: [{ type: 'SEASON', id: 41 }] } };
  jest
    .spyOn(store, 'getState')
    .mockReturnValue({ ...store.getState(), heartbeats: watched } as never);
  const play = (videoId: number) => {
    emit('play', { id: 43, type: 'season', seriesId: 4, videoId });
    const [, item] = jest.mocked(navigateToVideoIfHasAccess).mock.lastCall ?? [];
    return [item?.seasonId, item?.contentContext?.[1]?.id];
  };
  expect(play(12)).toEqual([41, '41']);
  expect(play(31)).toEqual([43, 43]);
});

test.each([
  ['VOD', 'trailer'],
  ['season', 'play'],
  ['search', 'route'],
  ['search', 'search'],
  ['grid', 'APPLY_SORT'],
])('on a %s page, "%s" without data does nothing', (type, action) => {
  const { emit, getUrl } = setup({ type, id: 1 });
  emit(action);
  expect(navigateToVideo).not.toHaveBeenCalled();
  expect(navigateToVideoIfHasAccess).not.toHaveBeenCalled();
  expect(getUrl()).toBe('');
});
