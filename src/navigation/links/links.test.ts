import { AppActions } from '#/base/state/app/actions';
import { dispatch, store } from '#/base/store';
import { navigateToVideoIfHasAccess } from '#/components/access/navigateToVideoIfHasAccess';
import { ContentActions } from '#/content/actions';
import { MenuActions } from '#/flows/menu/actions';
import { appState } from '#/platform/appState';
import { device } from '#/platform/device';
import { links as systemLinks } from '#/platform/links';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { session } from '#/session/session';
import { makeToken } from '#/testing/makeToken';
import { settle, setupTestNavigation } from '#/testing/setupTestNavigation';
import { ComponentIds } from '../ComponentIds';
import { NavigationState } from '../NavigationState';
import { navigate } from '../navigate';
import { navigateToVideo } from '../navigateToVideo';
import { showVideoOverlay } from '../overlays';
import { Screens } from '../Screens';
import { DeepLinkManager } from './DeepLinkManager';
import { DynamicLinkManager } from './DynamicLinkManager';

jest.mock('#/components/access/navigateToVideoIfHasAccess', () => ({
  navigateToVideoIfHasAccess: jest.fn(async () => {}),
}));

interface Visitor {
  isUser?: boolean;
  areGuestsWelcome?: boolean;
}

async function open({ isUser = true, areGuestsWelcome = false }: Visitor = {}) {
  const test = await setupTestNavigation([Screens.SCHEDULE]);
  dispatch(AppActions.update({ showSplashRoot: false }));
  SupportedFeatures.updateConfig({ enableGuests: areGuestsWelcome });
  if (isUser) {
    const authorisationToken = makeToken({ sub: 'ann' });
    await test.signIn({ authorisationToken, refreshToken: makeToken({}) });
    test.tracked.mockClear();
  }
  DeepLinkManager.init();
  NavigationState.resetAppStartCb();
  return {
    ...test,
    async follow(url: string) {
      DeepLinkManager.handleLink(url);
      await settle();
      await settle();
    },
  };
}

it.each([
  ['club://news/feed/7', Screens.NEWS_ITEM, { feedName: 'feed', itemId: '7' }],
  ['other.app://news/feed/7', Screens.NEWS_ITEM, { feedName: 'feed', itemId: '7' }],
  ['https://any.example/news/feed/7', Screens.NEWS_ITEM, { feedName: 'feed', itemId: '7' }],
  ['club://news', Screens.NEWS, {}],
  ['club://news/boxing', Screens.NEWS, {}],
  ['club://history', Screens.HISTORY, {}],
  ['club://playlist/9', Screens.PLAYLIST, { playlistInfo: { id: '9' } }],
  ['club://plugin/4?ref=x', Screens.PLUGIN, { pluginId: '4' }],
  ['club://fighters/12?navigationType=modal', Screens.ATHLETE_PROFILE, { id: '12' }],
  ['club://grid?FACET=a&Sort=b', Screens.CMS_GRID, { facet: 'a', sort: 'b' }],
  ['club://search?query=gold&Facet=a', Screens.SEARCH, { initialQuery: 'gold' }],
  ['club://resetpwd', Screens.SCHEDULE, {}],
  ['club://playlist/..?x=1', Screens.SCHEDULE, {}],
  ['club://section/%', Screens.CUSTOM_SECTION, { section: '%' }],
  ['club://section', Screens.SCHEDULE, {}],
  ['club://home?a=%', Screens.SCHEDULE, {}],
  ['club://nowhere', Screens.SCHEDULE, {}],
  ['https://any.example', Screens.SCHEDULE, {}],
  ['javascript:alert(1)', Screens.SCHEDULE, {}],
])('%s navigates a signed-in user to %s', async (url, screen, props) => {
  const { follow, getFront } = await open();
  await follow(url);
  expect(getFront()).toMatchObject({ name: screen, props: props });
  const isMoved = screen !== Screens.SCHEDULE;
  expect(getFront()?.props.navigationType).toBe(isMoved ? 'push' : undefined);
});

it.each([
  ['live', 'LIVE'],
  ['news', 'NEWS'],
  ['section/fight%20night', 'FIGHT NIGHT'],
  ['section/heavy', 'HEAVYWEIGHT'],
  ['section/school', 'THE SCHOOL'],
])('%s has the top bar title %s', async (path, title) => {
  const { follow, getFront, getOptions } = await open();
  const items = [{ type: 'SECTION', title: 'The School', data: { section: 'school' } }];
  dispatch(MenuActions.fetchSuccess({ menus: [{ layout: 'SIDEBAR', items }] } as never));
  const card = { id: 1, type: 'SECTION_LINK', sectionName: 'heavy', title: 'Heavyweight' };
  dispatch(ContentActions.fetchContentByIdSuccess(card));
  await follow(`club://${path}`);
  expect(getOptions(getFront()?.id ?? '')?.topBar?.title).toEqual({ text: title });
});

it('opens a video through the access check, and a live event directly in the player', async () => {
  const { follow } = await open();
  const play = jest.mocked(navigateToVideoIfHasAccess);
  await follow('club://video/123?playlistId=9&seasonId=4');
  expect(play).toHaveBeenCalledWith(NavigationState.componentId, {
    id: 123,
    type: 'VOD',
    playlistId: '9',
    seasonId: '4',
    relatedVideoPayload: { id: '9', type: 'PLAYLIST' },
  });
  for (const path of ['video', 'video/abc', 'live/abc']) await follow(`club://${path}`);
  expect(play).toHaveBeenCalledTimes(1);
  expect(store.getState().video.currentVideo).toBeUndefined();
  await follow('club://events/77');
  expect(store.getState().video.currentVideo).toMatchObject({ id: 77, type: 'LIVE' });
});

it('minimises a playing video before navigating', async () => {
  const { follow, getProps } = await open();
  await showVideoOverlay();
  await follow('club://login');
  expect(getProps(ComponentIds.VIDEO_OVERLAY)).not.toHaveProperty('switchToMiniSize');
  await follow('club://news');
  expect(getProps(ComponentIds.VIDEO_OVERLAY)).toMatchObject({ switchToMiniSize: true });
});

it.each<[string, Visitor, boolean]>([
  ['news', { areGuestsWelcome: true }, true],
  ['favourites', { areGuestsWelcome: true }, false],
  ['news', {}, false],
])('%s for a signed-out user, %j', async (path, visitor, opens) => {
  const { follow, getFront, getOverlays } = await open({ ...visitor, isUser: false });
  await follow('club://account');
  await follow(`club://${path}`);
  if (!opens) {
    expect(getFront()?.props.navigationType).toBe('modal');
    expect(getOverlays()[0]?.name).toBe(Screens.TOAST);
    // Only the last link is opened after sign-in.
    NavigationState.handleAppStartCb();
    await settle();
  }
  expect(getFront()?.name).toBe(path);
});

it('opens nothing but downloads until a profile is chosen', async () => {
  const { follow, getFront } = await open();
  NavigationState.setShouldShowUserProfileSelect(true);
  await follow('club://account');
  navigate({ componentId: NavigationState.componentId, screen: Screens.ACCOUNT });
  navigateToVideo(undefined, { id: 1 });
  await settle();
  expect(getFront()?.name).toBe(Screens.SCHEDULE);
  expect(store.getState().video.currentVideo).toBeUndefined();
  navigateToVideo(undefined, { id: 1, shouldPlayOffline: true });
  expect(store.getState().video.currentVideo).toMatchObject({ id: 1 });

  NavigationState.setShouldShowUserProfileSelect(false);
  NavigationState.handleAppStartCb();
  await settle();
  expect(getFront()?.name).toBe(Screens.ACCOUNT);
});

describe('sign-in links', () => {
  it('hold back the next link until the app has restarted for the new user', async () => {
    const { follow, getFront, signIn } = await open({ isUser: false, areGuestsWelcome: true });
    let respond = () => {};
    jest.spyOn(session, 'directLogin').mockImplementation(async () => {
      await new Promise<void>(resolve => {
        respond = resolve;
      });
      await signIn({ authorisationToken: makeToken({ sub: 'ann' }), refreshToken: makeToken({}) });
      dispatch(AppActions.update({ isReloading: true }));
    });
    await follow('club://directLogin?id=ann&secret=s3cret');
    await follow('club://news');
    respond();
    await settle();
    await settle();
    expect(getFront()?.name).toBe(Screens.SCHEDULE);

    dispatch(AppActions.update({ isReloading: false }));
    NavigationState.handleAppStartCb();
    await settle();
    await settle();
    expect(getFront()?.name).toBe(Screens.NEWS);
  });

  it('complete a sign-in page that Android has ended the app behind', async () => {
    await open({ isUser: false });
    const web = jest.spyOn(session, 'loginWithWebAuthProvider').mockResolvedValue();
    const url = 'club://login/openid/club?code=s3cret';
    jest.spyOn(systemLinks, 'getInitialUrl').mockResolvedValue(url);
    DeepLinkManager.isInitialUrlConsumed = false;
    jest.useFakeTimers();
    await DeepLinkManager.handleInitialUrl();
    jest.advanceTimersByTime(500);
    jest.useRealTimers();
    await settle();
    const response = { loginType: 'openid', clientName: 'club', code: 's3cret' };
    expect(web.mock.calls).toEqual([[response]]);
  });

  it('pass their credentials to the session and no secrets to analytics', async () => {
    const { follow, tracked } = await open({ isUser: false });
    const direct = jest.spyOn(session, 'directLogin').mockResolvedValue();
    const oneTime = jest.spyOn(session, 'loginWithOTP').mockResolvedValue();
    const web = jest.spyOn(session, 'loginWithWebAuthProvider').mockResolvedValue();
    await follow('club://directLogin?id=ann&secret=s3cret');
    await follow('club://login?pin=s3cret&anchor=s3cret');
    await follow('club://login/openid/club?code=s3cret');
    expect(direct).toHaveBeenCalledWith({ id: 'ann', secret: 's3cret' });
    expect(oneTime).toHaveBeenCalledWith({ pin: 's3cret', anchor: 's3cret' });
    const response = { loginType: 'openid', clientName: 'club', code: 's3cret' };
    expect(web).toHaveBeenCalledWith(response);

    // The same route in another realm's URL language.
    await follow('club://reestablecercontrasena?token=s3cret');
    const events = tracked.mock.calls.filter(([event]) => event.startsWith('deeplink.'));
    expect(events.map(([event]) => event)).toEqual([
      'deeplink.directLogin.opened',
      'deeplink.login.opened',
      'deeplink.login.opened',
      'deeplink..opened',
    ]);
    expect(events[2]?.[1]).toEqual({
      path: 'login/openid/club',
      loginType: 'openid',
      clientName: 'club',
    });
    expect(JSON.stringify(events)).not.toContain('s3cret');
  });
});

it('tracks links opened from the home screen widget', async () => {
  const { follow, getTracked } = await open();
  await follow('club://live?fromWidget=1');
  await follow('club://live?a=1&fromWidget=1');
  expect(getTracked('deeplink.live.opened')).toHaveLength(2);
  expect(getTracked('widget.open.live')).toEqual([{ fromWidget: '1' }]);
});

it('opens the launch URL once, and in the browser only if it matches a route', async () => {
  const { getFront } = await open();
  const start = jest.spyOn(systemLinks, 'getInitialUrl');
  const restorePath = jest.spyOn(systemLinks, 'restorePath');
  const facts = jest.replaceProperty(device, 'isBrowser', true);
  jest.useFakeTimers();
  start.mockResolvedValue('https://club.example/index.html?x=1');
  await DeepLinkManager.handleInitialUrl();
  expect(jest.getTimerCount()).toBe(0);
  restorePath.mockClear();

  DeepLinkManager.isInitialUrlConsumed = false;
  start.mockResolvedValue('https://club.example/news?x=1');
  await DeepLinkManager.handleInitialUrl();
  await DeepLinkManager.handleInitialUrl();
  expect(jest.getTimerCount()).toBe(1);
  expect(restorePath).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(500);
  jest.useRealTimers();
  await settle();
  await settle();
  expect(getFront()?.name).toBe(Screens.NEWS);
  facts.restore();
});

it('opens the URL of an activity that Android started for the running app', async () => {
  await open();
  const start = jest.spyOn(systemLinks, 'getInitialUrl').mockResolvedValue(null);
  const listen = jest.spyOn(systemLinks, 'addListener');
  const listenToState = jest.spyOn(appState, 'addListener');
  const follow = jest.spyOn(DeepLinkManager, 'handleLink').mockReturnValue();
  DeepLinkManager.urlListener = undefined;
  DeepLinkManager.createListener();
  jest.useFakeTimers();
  const getOpened = () => {
    jest.advanceTimersByTime(500);
    return follow.mock.calls.splice(0).map(([url]) => url);
  };
  DeepLinkManager.isInitialUrlConsumed = false;
  await DeepLinkManager.handleInitialUrl();
  await DeepLinkManager.handleRestartUrl();
  expect(getOpened()).toEqual([]);

  // Android restores the activity for a link, and reports it in both ways.
  start.mockResolvedValue('club://live/1');
  listen.mock.lastCall?.[0]('club://live/1');
  await DeepLinkManager.handleRestartUrl();
  await DeepLinkManager.handleInitialUrl();
  expect(getOpened()).toEqual(['club://live/1']);

  // A page in the app may not sign the viewer in.
  for (const url of [
    'https://club.example/directLogin?id=1&secret=2',
    'https://club.example/news',
  ]) {
    listen.mock.lastCall?.[0](url, true);
  }
  expect(getOpened()).toEqual(['https://club.example/news']);

  // After a swipe-away, the same link starts a new one.
  listenToState.mock.lastCall?.[0]('background');
  await DeepLinkManager.handleRestartUrl();
  expect(getOpened()).toEqual(['club://live/1']);
  jest.useRealTimers();
  follow.mockRestore();
});

it('handles dynamic links to the website of the realm', async () => {
  const { getFront } = await open();
  const [url] = ['https://club.example/news'];
  DynamicLinkManager.config = { baseUrl: `https://${DependencyManager.instance?.preferredDomain}` };
  const getInitialLink = jest.fn(async () => ({ url }));
  DynamicLinkManager.module = { onLink: jest.fn(), getInitialLink };
  const dispatched = jest.spyOn(DynamicLinkManager, 'dispatch');
  await DynamicLinkManager.handleInitialLink();
  await DynamicLinkManager.handleInitialLink();
  await settle();
  await settle();
  expect(dispatched.mock.calls).toEqual([['/news']]);
  expect(getFront()?.name).toBe(Screens.NEWS);
});
