import { ConnectionStateActions } from '#/base/state/connection/actions';
import { dispatch, store } from '#/base/store';
import { ContentActions } from '#/content/actions';
import type { ContentItem } from '#/content/types';
import { WatchContextType } from '#/content/vocabulary';
import { DownloadActions } from '#/downloads/actions';
import { DownloadStates } from '#/downloads/types';
import { ComponentIds } from '#/navigation/ComponentIds';
import { NavigationState } from '#/navigation/NavigationState';
import { showVideoOverlay } from '#/navigation/overlays';
import { Screens } from '#/navigation/Screens';
import { dialog } from '#/platform/dialog';
import { links } from '#/platform/links';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import * as session from '#/session/navigation';
import { settle, setupTestNavigation } from '#/testing/setupTestNavigation';
import { handleAccessNotGranted, navigateToVideoIfHasAccess } from './navigateToVideoIfHasAccess';
import { navigateWithContentContext } from './navigateWithContentContext';
import { playVideoFromList } from './playVideoFromList';

jest.mock('#/live/sheet/LiveActionSheet', () => ({ LiveActionSheet: () => null }));

const item = { id: 5, type: 'VOD' };
const hold = (record: Partial<ContentItem>) =>
  dispatch(ContentActions.fetchContentByIdSuccess({ ...item, ...record }));
const goOffline = () => {
  const network = { type: 'none', isConnected: false, isInternetReachable: false } as const;
  dispatch(ConnectionStateActions.updateNetwork(network));
};
const getPlayed = () => store.getState().video.currentVideo;
const getAlert = () => jest.mocked(dialog.alert).mock.lastCall?.[0];

async function open(responses?: Record<string, unknown>) {
  const test = await setupTestNavigation([Screens.SCHEDULE], responses);
  SupportedFeatures.updateConfig({
    enableInterstitialVideoPage: false,
    enableLiveActionSheet: false,
  });
  return test;
}

let openSignIn: jest.SpyInstance;
beforeEach(() => {
  jest.spyOn(dialog, 'alert').mockReset();
  openSignIn = jest.spyOn(session, 'navigateToInitialAuthScreen').mockReset();
});

it('plays only downloads while offline, without any request', async () => {
  const { requests, getTracked } = await open();
  hold({ accessLevel: 'GRANTED' });
  goOffline();
  await navigateToVideoIfHasAccess('home', item, { trackingPayload: {} });
  expect(getAlert()?.title).toBe('Offline');
  expect(getTracked('carousel.card.click')).toEqual([]);
  expect(getPlayed()).toBeFalsy();

  SupportedFeatures.updateConfig({ enableInterstitialVideoPage: true });
  await navigateToVideoIfHasAccess('home', { ...item, shouldPlayOffline: true });
  expect(getPlayed()).toMatchObject({ id: 5, shouldPlayOffline: true });
  expect(requests).toEqual([]);
});

it('plays a complete download while offline, even from a card that opens its season', async () => {
  await open();
  const download = { ...item, type: 'VOD', downloadState: DownloadStates.DOWNLOADED } as const;
  dispatch(DownloadActions.addItem(download));
  goOffline();
  const contentContext = [{ type: WatchContextType.SEASON, id: 7 }];
  navigateWithContentContext('home', { ...item, contentContext, watchProgress: 600 });
  await settle();
  expect(getPlayed()).toMatchObject({ id: 5, shouldPlayOffline: true, watchProgress: 600 });
  expect(dialog.alert).not.toHaveBeenCalled();
});

it.each([
  ['a stored grant', 'GRANTED', 'DENIED', true, 0],
  ['a refusal that is over', 'DENIED', 'GRANTED', true, 1],
  ['a grant that was never stored', undefined, 'GRANTED', true, 1],
  ['no level at all', undefined, undefined, false, 1],
])(
  'revalidates the stored access level unless it is final: %s',
  async (_name, accessLevel, latest, plays, asked) => {
    const response = { ...item, accessLevel: latest, episodeInformation: { season: 7 } };
    const { requests, getTracked } = await open({ '/vod/5': response });
    hold({ accessLevel, title: 'Title fight' });
    const row = { relatedVideoPayload: { type: 'BUCKET', id: 'row' }, bucketTitle: 'New' };
    const trackingPayload = { bucketIndex: 2, itemIndex: 1 };
    await navigateToVideoIfHasAccess('home', { ...item, ...row }, { trackingPayload });
    expect(requests).toHaveLength(asked);
    expect(Boolean(getPlayed())).toBe(plays);
    if (plays && asked) expect(getPlayed()).toMatchObject({ seasonId: 7 });
    expect(getTracked('carousel.card.click')).toMatchObject([
      { bucketId: 'row', gridPosition: 1, groupName: 'New', id: '5', rowPosition: 2 },
    ]);
  },
);

it('falls back to the stored access level when the request fails', async () => {
  await open();
  hold({ accessLevel: 'DENIED' });
  await navigateToVideoIfHasAccess('home', item);
  await settle();
  expect(dialog.alert).toHaveBeenCalledTimes(1);
  expect(getPlayed()).toBeFalsy();
  expect(NavigationState.getAppStartCb()).toBeDefined();
});

it('tells a member why a locked item does not play', async () => {
  const { requests } = await open({ '/vod/5': { ...item, accessLevel: 'DENIED' } });
  jest.spyOn(AuthenticationSelectors, 'getIsGuest').mockReturnValue(false);
  await navigateToVideoIfHasAccess('home', item);
  await settle();
  expect(requests).toHaveLength(1);
  expect(getAlert()?.title).toBe('Content locked');
  jest.mocked(AuthenticationSelectors.getIsGuest).mockRestore();
});

it('shows the interstitial page first if the realm enables it, except inside the player', async () => {
  const { getFront } = await open();
  hold({ accessLevel: 'DENIED' });
  hold({ accessLevel: 'GRANTED' });
  SupportedFeatures.updateConfig({ enableInterstitialVideoPage: true });
  await navigateToVideoIfHasAccess(getFront()?.id, { ...item, type: 'VOD_VIDEO' });
  await settle();
  expect(getFront()).toMatchObject({ name: Screens.CMS_INTERSTITIAL, props: { type: 'VOD' } });
  expect(getPlayed()).toBeFalsy();

  jest.spyOn(NavigationState, 'componentName', 'get').mockReturnValueOnce(Screens.VIDEO_OVERLAY);
  await navigateToVideoIfHasAccess('player', item);
  expect(getPlayed()).toMatchObject({ id: 5 });
});

it('asks where to start in-progress content, unless the realm disables that choice', async () => {
  const { getOverlays } = await open();
  const live = { id: 6, type: 'LIVE' };
  const currentProgramme = { id: 1, startDate: Date.now(), endDate: Date.now() + 1000 };
  const record = { ...live, accessLevel: 'GRANTED', programmingInfo: { currentProgramme } };
  hold({ ...record, premiereRelease: {} });
  await navigateToVideoIfHasAccess('home', live);
  expect(getPlayed()).toMatchObject({ id: 6, type: 'VOD' });

  SupportedFeatures.updateConfig({ enableLiveActionSheet: true });
  await navigateToVideoIfHasAccess('home', live);
  await settle();
  expect(getOverlays()).toMatchObject([
    { name: Screens.ACTION_SHEET, props: { videoParams: { id: 6, accessLevel: 'GRANTED' } } },
  ]);
});

it('sends a guest to sign-in and returns to the same item afterwards', async () => {
  const { requests, getFront } = await open({ '/vod/5': { ...item, accessLevel: 'GRANTED' } });
  jest.spyOn(AuthenticationSelectors, 'getIsGuest').mockReturnValueOnce(true);
  const video = { ...item, seasonId: 7 };
  expect(handleAccessNotGranted('home', { ...video, accessLevel: 'DENIED' })).toBe(true);
  expect(openSignIn).toHaveBeenLastCalledWith({ componentId: 'home', isRegister: true });
  const level = 'GRANTED_ON_SIGN_IN';
  expect(handleAccessNotGranted('home', { ...video, accessLevel: level })).toBe(true);
  expect(openSignIn.mock.lastCall).toMatchObject([{ isSignInToWatch: true }]);

  NavigationState.handleAppStartCb();
  await settle();
  expect(requests).toHaveLength(1);
  expect(store.getState().season.isFetching).toBe(true);
  expect(getPlayed()).toMatchObject({ id: 5, seasonId: 7 });
  expect(getFront()?.id).toBe(NavigationState.componentId);
  expect(handleAccessNotGranted('home', { ...video, accessLevel: 'GRANTED' })).toBe(false);
});

it.each(['DENIED', 'GRANTED_ON_SIGN_IN'])(
  'minimises the player, which would cover the sign-in: %s',
  async accessLevel => {
    const { getProps } = await open();
    await showVideoOverlay();
    jest.spyOn(AuthenticationSelectors, 'getIsGuest').mockReturnValueOnce(true);
    handleAccessNotGranted(ComponentIds.VIDEO_OVERLAY, { ...item, accessLevel });
    await settle();
    expect(getProps(ComponentIds.VIDEO_OVERLAY)).toMatchObject({ switchToMiniSize: true });
  },
);

it('names the local broadcaster, and refuses unsafe URLs', async () => {
  await open();
  const openLink = jest.spyOn(links, 'open').mockResolvedValue();
  const show = (localBroadcasters?: ContentItem['localBroadcasters']) => {
    handleAccessNotGranted('home', { ...item, accessLevel: 'GEOBLOCKED', localBroadcasters });
    return getAlert();
  };
  expect(show()).toMatchObject({
    title: 'This fight is not available in your region',
    buttons: [{ text: 'Cancel' }],
  });
  const alert = show([{ name: 'Sport One', website: 'https://sport.example' }]);
  expect(alert?.title).toBe('This game is available to watch on: Sport One');
  alert?.buttons?.[1]?.onPress?.();
  expect(openLink).toHaveBeenCalledWith('https://sport.example');
  show([{ website: 'javascript:alert(1)' }])?.buttons?.[1]?.onPress?.();
  await settle();
  expect(openLink).toHaveBeenCalledTimes(1);
});

describe('a card in a collection', () => {
  const contexts = [
    { type: 'SERIES', id: '3', seriesTitle: 'Road' },
    { type: 'SEASON', id: '4' },
  ] as never;

  it('opens the season rather than the series', async () => {
    const { getFront } = await open({ '/v4/season/4': { id: 4, series: { seriesId: 3 } } });
    navigateWithContentContext(getFront()?.id, { ...item, contentContext: contexts });
    await settle();
    expect(getFront()).toMatchObject({ name: Screens.SEASON, props: { seasonId: 4 } });
  });

  it('plays directly inside the player or without a collection', async () => {
    const { getTracked } = await open();
    hold({ accessLevel: 'GRANTED' });
    jest.spyOn(NavigationState, 'componentName', 'get').mockReturnValueOnce(Screens.VIDEO_OVERLAY);
    navigateWithContentContext('player', { ...item, contentContext: contexts });
    await settle();
    expect(getPlayed()).toMatchObject({ id: 5 });
    navigateWithContentContext('home', item, { trackingPayload: { itemIndex: 3 } });
    await settle();
    expect(getTracked('carousel.card.click')).toMatchObject([{ gridPosition: 3 }]);
  });

  it.each([
    [false, Screens.CMS_INTERSTITIAL],
    [true, Screens.SCHEDULE],
  ])(
    'without a collection, shows the interstitial page first unless skipped: %s',
    async (...given) => {
      const [skipInterstitial, screen] = given;
      const { getFront } = await open();
      SupportedFeatures.updateConfig({ enableInterstitialVideoPage: true });
      hold({ accessLevel: 'GRANTED' });
      navigateWithContentContext(getFront()?.id, item, { skipInterstitial });
      await settle();
      expect(getFront()?.name).toBe(screen);
    },
  );
});

it.each([
  [{ type: 'VOD', watchProgress: 0 }, 0, undefined],
  [{ type: 'season', id: 7, progress: 40, watchStatus: 'IN_PROGRESS' }, 40, 7],
  [{ type: 'season', id: 7, progress: 40, watchStatus: 'FULLY_WATCHED' }, 0, 7],
])(
  'resumes a video from a list at its saved position: %j',
  async (listed, resumePosition, seasonId) => {
    await open();
    hold({ accessLevel: 'GRANTED' });
    playVideoFromList('home')({ videoId: 5, ...listed });
    await settle();
    expect(getPlayed()).toMatchObject({ id: 5, resumePosition });
    expect(getPlayed()?.seasonId).toBe(seasonId);
  },
);
