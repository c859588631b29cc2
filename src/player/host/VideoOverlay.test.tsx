import { act, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { AppActions } from '#/base/state/app/actions';
import { ConnectionStateActions } from '#/base/state/connection/actions';
import { ContentActions } from '#/content/actions';
import { LiveEventActions } from '#/flows/liveEvent/actions';
import { NavigationState } from '#/navigation/NavigationState';
import { appState } from '#/platform/appState';
import { device } from '#/platform/device';
import { dialog } from '#/platform/dialog';
import { navigation } from '#/platform/navigation';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { fakePlayer, setupTestPlayer } from '#/testing/setupTestPlayer';
import type { VideoResolvableSource } from '../config/types';
import { VideoActions } from '../video/actions';
import { type SessionVideo, VideoError } from '../video/types';
import { viewerChange } from './viewerChange';

jest.mock('../controls/BuiltInPlayer', () => ({
  BuiltInPlayer: jest.requireActual('#/testing/setupTestPlayer').FakePlayer,
}));

beforeEach(() => {
  jest.useFakeTimers();
  SupportedFeatures.updateConfig({ enableMiniPlayer: true });
});
afterEach(() => jest.useRealTimers());

type Test = ReturnType<typeof setupTestPlayer>;

/** Emits a position, in seconds, in a 1000-second video. */
const reach = (test: Test, currentPosition: number) =>
  test.emit('topPlaybackPositionChangedEvent', { currentPosition, seekableDuration: 1000 });
const getLayout = (test: Test) => test.getView().displayType;
const getLoaded = (test: Test) =>
  test.getCommands('load').map(record => (record as { source: VideoResolvableSource }).source);
const getProgress = (test: Test, id: number) => test.store.getState().heartbeats[id]?.watchProgress;

it('is in full screen while a browser window is in landscape, or until its button is pressed', async () => {
  const browser = jest.replaceProperty(device, 'isBrowser', true);
  const resize = async (width: number, height: number) => {
    const window = { width, height, scale: 2, fontScale: 1 };
    act(() => Dimensions.set({ window, screen: window }));
    await test.wait(300);
    return getLayout(test);
  };
  const test = setupTestPlayer();
  await resize(390, 844);
  await test.play({ id: 5 });
  expect(await resize(844, 390)).toBe('max');
  expect(await resize(390, 844)).toBe('regular');
  test.emit('topFullScreenButtonTappedEvent', {});
  expect(await resize(390, 780)).toBe('max');
  browser.restore();
});

it('keeps one player mounted and playing across all layouts', async () => {
  const test = setupTestPlayer();
  await test.play({ id: 5, resumePosition: 90 });
  expect(getLoaded(test)).toMatchObject([{ id: '5', startAt: 90 }]);
  expect(getLayout(test)).toBe('regular');

  test.emit('topFullScreenButtonTappedEvent', {});
  expect(getLayout(test)).toBe('max');
  test.emit('topFullScreenButtonTappedEvent', {});
  expect(getLayout(test)).toBe('regular');
  test.emit('topCloseButtonTapEvent');
  await test.wait(300);
  expect(getLayout(test)).toBe('miniPlayer');
  expect(test.store.getState().data.playerState.isPlayerActive).toBe(true);

  // Requesting the same video expands the player without reloading.
  await test.play({ id: 5 });
  expect(getLayout(test)).toBe('regular');
  expect(getLoaded(test)).toHaveLength(1);
  expect(fakePlayer.mounts).toBe(1);

  SupportedFeatures.updateConfig({ enableMiniPlayer: false });
  test.emit('topCloseButtonTapEvent');
  await test.wait(300);
  expect(test.getCurrent()).toBeUndefined();
  expect(test.getCommands('unload')).toHaveLength(1);
  expect(test.store.getState().data.playerState.isPlayerActive).toBe(false);
  expect(fakePlayer.mounts).toBe(1);
});

it('leaves the mini player alone at a system dialog, and expands it in picture in picture', async () => {
  const listen = jest.spyOn(appState, 'addListener');
  const test = setupTestPlayer();
  await test.play({ id: 5 });
  test.emit('topCloseButtonTapEvent');
  await test.wait(300);
  for (const state of ['background', 'active'] as const) {
    act(() => listen.mock.calls.forEach(([listener]) => void listener(state)));
    await test.wait();
    expect(getLayout(test)).toBe('miniPlayer');
  }
  act(() => test.store.dispatch(AppActions.update({ isPipActive: true })));
  await test.wait();
  expect(getLayout(test)).toBe('regular');
  act(() => test.store.dispatch(AppActions.update({ isPipActive: false })));
});

it('continues the video when Android restarts the activity, unless the user closed the app', async () => {
  const test = setupTestPlayer();
  await test.play({ id: 5, playlistId: 7 });
  reach(test, 100);
  test.emit('topPlayerStateChangedEvent', { state: 'PAUSED' });
  await test.restartActivity();
  expect(test.getCommands('load').at(-1)).toMatchObject({
    autoPlay: false,
    source: { id: '5', startAt: 100 },
  });
  expect(getLayout(test)).toBe('regular');
  expect(test.getCurrent()).toMatchObject({ id: 5, playlistId: 7 });

  test.emit('topCloseButtonTapEvent');
  await test.wait(300);
  await test.restartActivity();
  expect(getLayout(test)).toBe('miniPlayer');
  expect(getLoaded(test)).toHaveLength(3);

  await test.restartActivity(60_000);
  expect(test.getCurrent()).toBeUndefined();
});

it('continues the video that the player had moved on to, from its own start', async () => {
  const test = setupTestPlayer();
  await test.play({ id: 5, playlistId: 7, watchProgress: 40 });
  test.emit('topVideoChangedEvent', { id: '6', isLive: false });
  await test.restartActivity();
  expect(test.getCurrent()).toMatchObject({ id: 6, type: 'VOD', playlistId: 7 });
  expect(getLoaded(test).at(-1)).toMatchObject({ id: '6' });
  expect(getLoaded(test).at(-1)).not.toHaveProperty('startAt');
});

it('uncovers the sign-in when the session ends during a video', async () => {
  const test = setupTestPlayer();
  await test.play({ id: 5 });
  act(() => void test.store.dispatch(AppActions.purge()));
  expect(screen.getByText('This content is not available')).toBeTruthy();
  act(() => viewerChange.emit());
  expect(screen.queryByText('This content is not available')).toBeNull();
});

it('restores the previous page as the current screen', async () => {
  SupportedFeatures.updateConfig({ enableMiniPlayer: false });
  const componentId = jest.spyOn(NavigationState, 'componentId', 'get').mockReturnValue('home_1');
  jest.spyOn(NavigationState, 'componentName', 'get').mockReturnValue('home');
  const test = setupTestPlayer();
  await test.play({ id: 5 });
  componentId.mockReturnValue('VIDEO_OVERLAY');
  jest.mocked(NavigationState.handleComponentDidAppear).mockClear();
  test.emit('topCloseButtonTapEvent');
  await test.wait(300);
  expect(NavigationState.handleComponentDidAppear).toHaveBeenLastCalledWith(
    expect.objectContaining({ componentId: 'home_1' }),
  );
});

it('plays a video requested while the player is still closing', async () => {
  SupportedFeatures.updateConfig({ enableMiniPlayer: false });
  const test = setupTestPlayer();
  await test.play({ id: 5 });
  test.emit('topCloseButtonTapEvent');
  await test.wait(100);
  await test.play({ id: 6 });
  expect(test.getCurrent()?.id).toBe(6);
  expect(getLoaded(test)).toMatchObject([{ id: '5' }, { id: '6' }]);
  expect(getLayout(test)).toBe('regular');
});

describe('watch progress', () => {
  it('stays with its video when another one is opened', async () => {
    const test = setupTestPlayer();
    await test.play({ id: 5 });
    reach(test, 100);
    await test.wait(1000);
    // Still pending when the next video starts.
    reach(test, 101);
    await test.play({ id: 6 });
    await test.wait(10_000);
    test.emit('topCloseButtonTapEvent');
    await test.wait();
    expect(getProgress(test, 6)).toBeUndefined();

    await test.play({ id: 5 });
    expect(getLoaded(test).at(-1)).toMatchObject({ id: '5', startAt: 101 });
  });

  it('is saved for the right video when the player auto-advances', async () => {
    const test = setupTestPlayer();
    await test.play({ id: 5 });
    test.emit('topPlayerStateChangedEvent', { state: 'PLAYING' });
    reach(test, 985);
    test.emit('topPlayerStateChangedEvent', { state: 'ENDED' });
    test.emit('topVideoChangedEvent', { id: '6', isLive: false, title: 'Next' });
    expect(getProgress(test, 5)).toBe(985);
    expect(test.getTracked('video.exit')).toEqual([]);

    // The session switches to the next video before its first position update.
    const { sessionId = 0 } = test.getCurrent() ?? {};
    const video = { id: 6, type: 'VOD', accessLevel: 'GRANTED', duration: 1000 } as SessionVideo;
    act(() => test.store.dispatch(VideoActions.createVideoSessionSuccess({ sessionId, video })));
    test.emit('topCloseButtonTapEvent');
    await test.wait();
    expect(getProgress(test, 6)).toBeUndefined();

    await test.wait(6000);
    reach(test, 40);
    test.emit('topCloseButtonTapEvent');
    await test.wait();
    expect(getProgress(test, 5)).toBe(985);
    expect(getProgress(test, 6)).toBe(40);
  });

  it('resets when the user restarts or was near the end', async () => {
    const test = setupTestPlayer();
    await test.play({ id: 5 });
    reach(test, 500);
    await test.play({ id: 6 });
    reach(test, 995);
    await test.play({ id: 5, resumePosition: 0 });
    await test.play({ id: 6 });
    const starts = getLoaded(test).map(source => (source as { startAt?: number }).startAt);
    expect(starts).toEqual([undefined, undefined, undefined, undefined]);
  });
});

const connect = (test: Test, isConnected: boolean) => {
  const network = { type: 'wifi', isConnected, isInternetReachable: isConnected } as const;
  act(() => void test.store.dispatch(ConnectionStateActions.updateNetwork(network)));
};

it('resumes from the same position after reconnecting, unless it was paused', async () => {
  const test = setupTestPlayer();
  await test.play({ id: 5, resumePosition: 10 });
  reach(test, 300);
  reach(test, 303);
  connect(test, false);
  expect(screen.getByText('Offline')).toBeTruthy();
  expect(test.getCommands('unload')).toHaveLength(1);
  connect(test, true);
  await test.wait();
  test.emit('topPlayerStateChangedEvent', { state: 'PAUSED' });
  connect(test, false);
  connect(test, true);
  await test.wait();
  expect(test.getCommands('load')).toMatchObject([
    { autoPlay: true, source: { startAt: 10 } },
    { autoPlay: true, source: { startAt: 303 } },
    { autoPlay: false, source: { startAt: 303 } },
  ]);
});

it('explains why the next video is locked, and plays on', async () => {
  const alert = jest.spyOn(dialog, 'alert').mockReturnValue();
  const test = setupTestPlayer();
  await test.play({ id: 5 });
  const next = { id: 6, type: 'VOD', accessLevel: 'GEOBLOCKED' };
  act(() => void test.store.dispatch(ContentActions.fetchContentByIdSuccess(next)));
  test.emit('topLockedVideoSelectedEvent', { id: '6' });
  await test.wait();
  const title = 'This fight is not available in your region';
  expect(alert).toHaveBeenCalledWith(expect.objectContaining({ title }));
  expect(test.getCurrent()).toMatchObject({ id: 5 });
  expect(getLoaded(test)).toHaveLength(1);
});

it('shows why the content cannot be played', async () => {
  const test = setupTestPlayer();
  await test.play({ id: 5 }, { accessLevel: 'DENIED' });
  expect(screen.getByText('This content is not available')).toBeTruthy();
  expect(getLoaded(test)).toEqual([]);
});

describe('a live event', () => {
  const hour = 3_600_000;
  const isLive = (live: boolean) => ({ content: { id: 7, live }, shouldUpdateContent: true });
  afterEach(() => jest.spyOn(Math, 'random').mockRestore());

  it.each([
    ['where the viewer was', 600, false],
    ['at the live edge', 3590, true],
  ])('continues %s after a lost connection or a restart of the activity', async (...given) => {
    const [, currentPosition, isAtEdge] = given;
    const test = setupTestPlayer();
    const start = Date.now() / 1000 - 3600;
    await test.play({ id: 7, resumePosition: start * 1000 }, { type: 'LIVE', live: true });
    const currentDate = start + currentPosition;
    for (const ago of [1, 0]) {
      test.emit('topPlaybackPositionChangedEvent', {
        currentDate: currentDate - ago,
        currentPosition: currentPosition - ago,
        seekableDuration: 3600,
      });
    }
    connect(test, false);
    connect(test, true);
    await test.wait();
    await test.restartActivity();
    const startAt = isAtEdge ? undefined : currentDate;
    expect(getLoaded(test).map(source => source.startAt)).toEqual([start * 1000, startAt, startAt]);
  });

  it('shows as ended after its end time', async () => {
    const test = setupTestPlayer();
    const times = { startDate: Date.now() - 3 * hour, endDate: Date.now() - hour };
    await test.play({ id: 7 }, { type: 'LIVE', live: false, ...times });
    expect(screen.getByText('This event has ended')).toBeTruthy();
    await test.wait(60_000);
    expect(test.store.getState().video.sessions[test.getCurrent()?.sessionId ?? 0]).toMatchObject({
      isFetching: true,
    });
  });

  it('is polled until it is live when it starts late', async () => {
    const test = setupTestPlayer();
    const startDate = Date.now() + 5000;
    await test.play({ id: 7 }, { type: 'LIVE', live: false, startDate, endDate: startDate + hour });
    const { sessionId = 0 } = test.getCurrent() ?? {};
    const reload = jest.spyOn(VideoActions, 'reloadVideoSessionRequest');
    const response = { sessionId, error: 1 };
    const fail = () =>
      act(() => void test.store.dispatch(VideoActions.reloadVideoSessionFailure(response)));
    // Each viewer's requests follow a random time later, here after 5 s.
    jest.spyOn(Math, 'random').mockReturnValue(0.5);
    const waitForReload = async (delay: number, count: number) => {
      await test.wait(delay - 1000);
      expect(reload).toHaveBeenCalledTimes(count - 1);
      // A user who has been waiting here must neither see that it has ended nor an empty player.
      expect(screen.getByText('Event starts in')).toBeTruthy();
      expect(test.getCommands('load')).toEqual([]);
      await test.wait(1500);
      expect(reload).toHaveBeenCalledTimes(count);
    };

    await waitForReload(5000 + 5000, 1);
    fail();
    await waitForReload(30_000 + 5000, 2);
    fail();
    await act(
      async () => void test.store.dispatch(LiveEventActions.addedEvent(isLive(true).content)),
    );
    await waitForReload(5000, 3);
    expect(test.getCommands('load')).toHaveLength(1);
  });
});

it('keeps the player during a premiere’s start, and starts it again if it came too early', async () => {
  const test = setupTestPlayer();
  const scheduledAt = new Date(Date.now() + 5000).toISOString();
  const premiereRelease = { type: 'PREMIERE', scheduledAt, state: 'READY_FOR_RELEASE' } as const;
  const record = { duration: 60, onlinePlayback: 'NOT_AVAILABLE', premiereRelease };
  await test.play({ id: 7 }, record);
  const { sessionId = 0 } = test.getCurrent() ?? {};
  const reload = jest.spyOn(VideoActions, 'reloadVideoSessionRequest').mockClear();
  const { createVideoSessionFailure, reloadVideoSessionFailure } = VideoActions;
  const fail = (action: typeof createVideoSessionFailure | typeof reloadVideoSessionFailure) =>
    act(() => void test.store.dispatch(action({ sessionId, error: VideoError.NO_HLS_URL })));
  fail(createVideoSessionFailure);

  await test.wait(5200);
  act(() => {
    const update = { isPremiereVodCurrentlyLive: true, shouldRemoveRelease: false };
    test.store.dispatch(ContentActions.fetchUpdateUpcomingPremiereVodsSuccess({ 7: update }));
  });
  expect(screen.queryByText('This content is not available')).toBeNull();
  await test.wait(10_000);
  expect(reload).toHaveBeenCalledTimes(1);
  expect(test.getCommands('play')).toHaveLength(1);
  expect(test.getCommands('load')).toHaveLength(1);

  fail(reloadVideoSessionFailure);
  await test.wait(40_000);
  expect(reload).toHaveBeenCalledTimes(2);
  expect(test.getCommands('load')).toHaveLength(2);
});

describe('an external command', () => {
  it.each([
    ['makes room for a link', { switchToMiniSize: true }, true, 'miniPlayer'],
    ['closes where there is no mini player', { switchToMiniSize: true }, false, 'naked'],
    ['leaves a large player alone', { closeMiniPlayer: true }, true, 'regular'],
  ])('%s', async (_case, order, enableMiniPlayer, layout) => {
    SupportedFeatures.updateConfig({ enableMiniPlayer });
    const test = setupTestPlayer();
    const response = jest.spyOn(navigation, 'updateProps').mockResolvedValue();
    await test.play({ id: 5 });
    test.give(order);
    await test.wait(300);
    expect(getLayout(test)).toBe(layout);
    const [name = ''] = Object.keys(order);
    expect(response).toHaveBeenCalledWith('VIDEO_OVERLAY', { [name]: false });
  });

  it('to minimise closes a countdown, which would return to full size', async () => {
    const test = setupTestPlayer();
    const startDate = Date.now() + 3_600_000;
    await test.play({ id: 7 }, { type: 'LIVE', live: false, startDate });
    expect(screen.getByText('Event starts in')).toBeTruthy();
    test.give({ switchToMiniSize: true });
    await test.wait(1000);
    expect(screen.queryByText('Event starts in')).toBeNull();
    expect(test.getCurrent()).toBeUndefined();
  });

  it('to minimise does not close the video that triggered it', async () => {
    SupportedFeatures.updateConfig({ enableMiniPlayer: false });
    const test = setupTestPlayer();
    await act(async () => {
      test.give({ switchToMiniSize: true });
      await test.play({ id: 5 });
    });
    await test.wait(300);
    expect([getLayout(test), test.getCurrent()?.id]).toEqual(['regular', 5]);
  });

  it('hides the cast mini bar while the side menu is open', async () => {
    const test = setupTestPlayer();
    const isBarVisible = () => test.store.getState().data.playerState.isMiniBarVisible;
    await test.play({ id: 5 });
    test.emit('topCastStatusChangedEvent', { isCasting: true, isReconnect: false });
    test.emit('topCloseButtonTapEvent');
    await test.wait(300);
    expect([getLayout(test), isBarVisible()]).toEqual(['miniBar', true]);
    test.give({ hideMiniBar: true });
    expect(isBarVisible()).toBe(false);
    test.give({ hideMiniBar: false });
    await test.wait(400);
    expect(isBarVisible()).toBe(true);
  });
});

it('closes a video that fails to render, and plays the next one', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const test = setupTestPlayer();
  fakePlayer.isBroken = true;
  await test.play({ id: 5 });
  fakePlayer.isBroken = false;
  await test.wait(300);
  expect(test.getCurrent()).toBeUndefined();

  await test.play({ id: 6 });
  expect(getLoaded(test)).toMatchObject([{ id: '6' }]);
});
