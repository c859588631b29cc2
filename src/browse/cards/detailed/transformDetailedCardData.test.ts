import type { ContentItem } from '#/content/types';
import { navigateToPlaylist, navigateToSeason, navigateToSeries } from '#/navigation/collections';
import { setupTestApp } from '#/testing/setupTestApp';
import { transformDetailedCardData } from './transformDetailedCardData';

jest.mock('#/navigation/collections');

const images = { coverUrl: 'cover', titleUrl: 'title', thumbnailUrl: 'wide' };
const make = (item: Partial<ContentItem>): ContentItem => ({
  id: 5,
  type: 'VOD',
  title: 'Final',
  ...images,
  ...item,
});
const date = new Date(2026, 2, 7).toISOString();

beforeEach(() => {
  jest.clearAllMocks();
  setupTestApp();
});

it.each<[Partial<ContentItem>, object]>([
  [
    { duration: 754, publishedDate: date },
    { title: 'Final', footerInfo: '12:34  •  03/07/2026' },
  ],
  [
    { duration: '0' as never, publishedDate: date },
    { footerInfo: '03/07/2026', duration: 0 },
  ],
  [{ duration: '0' as never, publishedDate: 'soon' }, { footerInfo: '' }],
  [{ duration: 60, watchStatus: 'FULLY_WATCHED', watchProgress: 3 }, { watchProgress: 60 }],
  [{ contentDownload: { permission: 'ALLOWED' } }, { isDownloadable: true, thumbnailUrl: 'wide' }],
  [{ type: 'SEASON_VOD', episodeInformation: { episodeNumber: 0 } }, { title: '0. Final' }],
  [
    { type: 'PLAYLIST', vodCount: 1, description: 'All' },
    { footerInfo: '1 Video', description: 'All', thumbnailUrl: 'title' },
  ],
  [{ type: 'PLAYLIST', vodCount: 3 }, { footerInfo: '3 Videos' }],
  [{ type: 'PLAYLIST' }, { footerInfo: '' }],
  [
    { type: 'VOD_SERIES', seasonCount: 1, titleUrl: '' },
    { footerInfo: '1 Season', thumbnailUrl: 'cover' },
  ],
  [
    { type: 'VOD_SEASON', episodeCount: 8, longDescription: 'Long', series: { title: 'Camp' } },
    { title: 'Camp - Final', footerInfo: '8 Episodes', description: 'Long' },
  ],
  [{ type: 'VOD_SEASON', series: {} }, { title: 'Final' }],
])('%j', (item, data) => {
  const artworkPriority = ['TITLE_IMAGE'];
  expect(transformDetailedCardData({ item: make(item), artworkPriority })).toMatchObject(data);
});

it('returns an empty object for an unknown content type', () => {
  expect(transformDetailedCardData({ item: make({ type: 'VOD_VIDEO' }) })).toEqual({});
});

it.each([
  ['PLAYLIST', navigateToPlaylist, { playlistInfo: { id: 5 } }],
  ['SERIES', navigateToSeries, { seriesId: 5 }],
  ['VOD_SEASON', navigateToSeason, { seasonId: 5 }],
  ['VOD', undefined, undefined],
])('a tap on %s opens it and then calls onPressCallback', (type, open, request) => {
  const onPressVod = jest.fn();
  const onPressCallback = jest.fn();
  const context = { componentId: 'home', itemIndex: 2, onPressVod, onPressCallback };
  transformDetailedCardData({ ...context, item: make({ type }) }).onPress?.();
  if (open) expect(jest.mocked(open).mock.lastCall?.slice(0, 2)).toMatchObject(['home', request]);
  expect(onPressVod).toHaveBeenCalledTimes(open ? 0 : 1);
  expect(onPressCallback).toHaveBeenCalledWith(expect.objectContaining({ id: 5, itemIndex: 2 }));
});
