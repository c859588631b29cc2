import { callErrorAlert } from '#/components/alerts/alerts';
import { DependencyManager } from '#/realm/DependencyManager';
import { AvailabilityState } from '#/realm/vocabulary';
import { settle, setupTestNavigation } from '#/testing/setupTestNavigation';
import {
  navigateToCustomSection,
  navigateToPlaylist,
  navigateToSeason,
  navigateToSeries,
} from './collections';
import { NavigationState } from './NavigationState';
import { Screens } from './Screens';

jest.mock('#/components/alerts/alerts', () => ({ callErrorAlert: jest.fn() }));
beforeEach(() => jest.mocked(callErrorAlert).mockClear());

const tracking = { bucketId: 3, bucketIndex: 1, bucketTitle: 'Top', itemIndex: 4, title: 'Gold' };
const place = { bucketId: 3, rowPosition: 1, groupName: 'Top', gridPosition: 4, accessLevel: '' };

it('opens a playlist with a new session id', async () => {
  const { getFront, getTracked } = await setupTestNavigation();
  const earlier = NavigationState.generateSessionId();
  const playlistInfo = { id: 9, title: 'Best of', type: 'PLAYLIST' };
  const contentContext = [{ type: 'WATCHLIST', id: '1' } as const];
  navigateToPlaylist(getFront()?.id, { playlistInfo, contentContext }, tracking);
  await settle();
  expect(getFront()).toMatchObject({
    name: Screens.PLAYLIST,
    props: {
      playlistInfo,
      sessionId: NavigationState.currentVideoSessionId,
      contentContext: [...contentContext, { type: 'PLAYLIST', id: '9' }],
    },
  });
  expect(NavigationState.currentVideoSessionId).not.toBe(earlier);
  expect(getTracked('carousel.card.click')).toEqual([
    { ...place, id: '9', title: 'Best of', type: 'PLAYLIST' },
  ]);
});

it('looks up the missing series or season id', async () => {
  const responses = {
    '/v4/season/5': { series: { seriesId: 2 } },
    '/v4/series/2': { currentVod: { episodeInformation: { season: 6 } }, seasons: [{ id: 5 }] },
  };
  const { getFront } = await setupTestNavigation([Screens.HOME], responses);
  const contentContext = [
    { type: 'SEASON', id: '5' },
    { type: 'SERIES', id: '2' },
  ];
  await navigateToSeason(getFront()?.id, { seasonId: 5 });
  await settle();
  expect(getFront()).toMatchObject({
    name: Screens.SEASON,
    props: { seasonId: 5, seriesId: 2, contentContext },
  });
  await navigateToSeries(getFront()?.id, { seriesId: 2 });
  await settle();
  expect(getFront()?.props).toMatchObject({ seasonId: 6, seriesId: 2 });
});

it('shows an error when a collection fails to open, and still tracks the tap', async () => {
  const { getFront, getTracked } = await setupTestNavigation([Screens.HOME], {
    '/v4/series/2': { seasons: [] },
  });
  const before = getFront();
  await navigateToSeries(before?.id, { seriesId: 2 }, tracking);
  expect(callErrorAlert).not.toHaveBeenCalled();
  await navigateToSeason(before?.id, { seasonId: 5 }, tracking);
  await settle();
  expect(callErrorAlert).toHaveBeenCalledWith(expect.anything(), 'navigation');
  expect(getFront()).toEqual(before);
  expect(getTracked('carousel.card.click')).toEqual([
    { ...place, id: '2', title: 'Gold', type: 'VOD_SERIES' },
    { ...place, id: '5', title: 'Gold', type: 'VOD_SEASON' },
  ]);
});

it.each([
  ['a grid', { parameters: { gridViewConfigId: 8 } }, Screens.CMS_GRID, 0],
  ['no grid', { parameters: {} }, Screens.CUSTOM_SECTION, 0],
  ['no answer', undefined, Screens.CUSTOM_SECTION, 1],
])('opens a section when the route lookup returns %s', async (_case, response, screen, alerts) => {
  const responses = response && { '/v1/route/view': response };
  const { getFront, requests } = await setupTestNavigation([Screens.HOME], responses);
  const service = DependencyManager.instance?.realmService as { dataRaw?: unknown };
  service.dataRaw = { sectionPageRedirect: AvailabilityState.ENABLED };
  await navigateToCustomSection(getFront()?.id, { sectionName: 'Top & New' });
  await settle();
  expect(requests[0]?.options).toEqual({ queryParams: { path: '/browse/Top & New' } });
  expect(getFront()?.name).toBe(screen);
  expect(callErrorAlert).toHaveBeenCalledTimes(alerts);
});
