import { act, fireEvent, screen } from '@testing-library/react-native';
import { runSaga, stdChannel } from 'redux-saga';
import { purgeSagas } from '#/app/store/purgeSagas';
import type { Action } from '#/base/createAction';
import { AppActions } from '#/base/state/app/actions';
import { NavigationState } from '#/navigation/NavigationState';
import { playerPlatform } from '#/platform/player/view';
import type { StreamListener, StreamRequest } from '#/platform/player/view/types';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationActions } from '#/session/authentication/actions';
import type { SessionUser } from '#/session/types';
import { fakeReceiver } from '#/testing/fakeGoogleCast';
import { setupTestPlayer } from '#/testing/setupTestPlayer';
import { HaldenTestID as ids } from '../config/HaldenTestID';
import { resolveVideo } from '../engine/resolveVideo';

jest.mock('react-native-google-cast', () => require('#/testing/fakeGoogleCast').fakeCastModule);
jest.mock('#/platform/settings', () => ({
  settings: require('../../../settings/settings').readSettings({ APP_CHROMECAST: 'true' }),
}));
jest.mock('#/platform/player/view', () => ({
  playerPlatform: {
    prepare: jest.fn(),
    open: jest.fn(),
    isPictureInPictureSupported: () => false,
    Surface: 'Surface',
  },
}));
jest.mock('../engine/resolveVideo', () => ({ resolveVideo: jest.fn() }));
jest.mock('../engine/playerService', () => ({
  ...jest.requireActual('../engine/playerService'),
  callService: jest.fn(async () => ({ response: { ok: true }, parsedData: {} })),
}));

const { client } = fakeReceiver;
let local: { request: StreamRequest; listener: StreamListener; close: jest.Mock }[];

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  fakeReceiver.reset();
  local = [];
  SupportedFeatures.updateConfig({ enableChromecast: true, enableMiniPlayer: true });
  jest.mocked(playerPlatform.open).mockImplementation((request, listener) => {
    const close = jest.fn();
    local.push({ request, listener, close });
    return { close, setMuted() {}, setMaxBitrate() {} } as never;
  });
  jest.mocked(resolveVideo).mockImplementation(async ({ id }) => ({
    record: { id, type: 'VOD', title: `Video ${id}` },
    url: `https://streams.test/${id}.m3u8`,
    subtitles: [{ language: 'de', url: 'https://streams.test/de.vtt' }],
  }));
});
afterEach(() => jest.useRealTimers());

type Test = ReturnType<typeof setupTestPlayer>;

async function run(test: Test, action: () => void): Promise<void> {
  await act(async () => action());
  await test.wait(600);
  await test.wait(600);
}

const press = (test: Test, testID: string) =>
  run(test, () => fireEvent.press(screen.getByTestId(testID)));
const isMiniBarVisible = (test: Test) => test.store.getState().data.playerState.isMiniBarVisible;
const getLastLoad = () => client.loadMedia.mock.lastCall?.[0];

/** Plays a video on the phone up to second 120, then connects. */
async function startCasting(): Promise<Test> {
  const test = setupTestPlayer();
  await test.play({ id: 5 });
  await run(test, () => {
    local[0]?.listener.onReady();
    local[0]?.listener.onStateChange('playing');
    local[0]?.listener.onTimeChange({ position: 120, start: 0, end: 1000 });
  });
  await run(test, fakeReceiver.connect);
  return test;
}

it('hands the video over, controls it from the mini bar and takes it back paused', async () => {
  const test = await startCasting();
  expect(local[0]?.close).toHaveBeenCalled();
  expect(getLastLoad()).toMatchObject({
    autoplay: true,
    startTime: 120,
    mediaInfo: { contentUrl: 'https://streams.test/5.m3u8', metadata: { title: 'Video 5' } },
  });
  expect(screen.getByTestId(ids.chromecastButton)).toBeTruthy();

  await press(test, ids.fastForwardButton);
  expect(client.seek).toHaveBeenCalledWith({ position: 150 });
  await press(test, ids.backButton);
  expect(isMiniBarVisible(test)).toBe(true);
  expect(screen.getByText('Chromecast · Living room')).toBeTruthy();
  await press(test, ids.playPauseButton);
  expect(client.pause).toHaveBeenCalledTimes(1);
  await press(test, ids.playPauseButton);
  expect(client.play).toHaveBeenCalledTimes(1);

  await run(test, () => fakeReceiver.reach(400));
  await run(test, fakeReceiver.resume);
  expect(client.loadMedia).toHaveBeenCalledTimes(1);
  await run(test, fakeReceiver.disconnect);
  expect(local[1]?.request).toMatchObject({ startAt: 400, isPaused: true });
  expect(isMiniBarVisible(test)).toBe(false);
});

it('plays the next video on the receiver, and stops it when the mini bar closes', async () => {
  const test = await startCasting();
  await test.play({ id: 6, resumePosition: 30 });
  await test.wait(600);
  expect(getLastLoad()).toMatchObject({ startTime: 30, mediaInfo: { customData: { id: '6' } } });
  expect(local).toHaveLength(1);

  client.stop.mockClear();
  await press(test, ids.backButton);
  await press(test, ids.backButton);
  expect(client.stop).toHaveBeenCalledTimes(1);
  expect(test.getCurrent()).toBeUndefined();
});

it.each([
  ['was stopped on the TV', { playerState: 'idle', idleReason: 'cancelled' }, 300],
  ['was replaced by another sender', { mediaInfo: { contentId: 'https://other.test' } }, 300],
  ['has ended', { playerState: 'idle', idleReason: 'finished' }, 0],
])('loads the video again on Play after it %s', async (_case, status, startTime) => {
  const test = await startCasting();
  await run(test, () => fakeReceiver.reach(300));
  await run(test, () => fakeReceiver.update(status));
  await press(test, ids.playPauseButton);
  expect(client.loadMedia).toHaveBeenCalledTimes(2);
  expect(getLastLoad()).toMatchObject({ autoplay: true, startTime });
});

it('keeps the subtitles that were chosen on the TV when the video is played again', async () => {
  const test = await startCasting();
  const mediaTracks = [
    { id: 1, type: 'audio', language: 'en' },
    { id: 1000, type: 'text', language: 'de' },
  ];
  const mediaInfo = { ...getLastLoad()?.mediaInfo, mediaTracks };
  await run(test, () => fakeReceiver.update({ mediaInfo, activeTrackIds: [1] }));
  await run(test, () => fakeReceiver.update({ activeTrackIds: [1, 1000] }));
  await run(test, () => fakeReceiver.update({ playerState: 'idle', idleReason: 'finished' }));
  client.setActiveTrackIds.mockClear();
  await press(test, ids.playPauseButton);
  await run(test, () => fakeReceiver.update({ mediaInfo, activeTrackIds: [1] }));
  expect(client.setActiveTrackIds.mock.calls).toEqual([[[1, 1000]]]);
});

it('retries with a fresh URL at the same position when the receiver fails', async () => {
  const test = await startCasting();
  await run(test, () => fakeReceiver.reach(300));
  jest.mocked(resolveVideo).mockClear();
  await run(test, () => fakeReceiver.update({ playerState: 'idle', idleReason: 'error' }));
  expect(resolveVideo).toHaveBeenCalledTimes(1);
  expect(getLastLoad()).toMatchObject({ autoplay: true, startTime: 300 });
});

it('keeps a live stream as far behind the edge as it was on the phone', async () => {
  const test = setupTestPlayer();
  await test.play({ id: 9 }, { type: 'LIVE', live: true });
  fakeReceiver.update({ liveSeekableRange: { startTime: 0, endTime: 5000 } });
  await run(test, () => {
    local[0]?.listener.onReady();
    const date = Date.now() / 1000 - 600;
    local[0]?.listener.onTimeChange({ position: 400, start: 0, end: 1000, date });
    fakeReceiver.connect();
  });
  expect(getLastLoad()).toMatchObject({ mediaInfo: { streamType: 'live' } });
  expect(getLastLoad()).not.toHaveProperty('startTime');
  expect(client.seek.mock.lastCall?.[0].position).toBeCloseTo(4400, 0);
});

it('leaves the TV alone when Android restarts the activity, and then joins it', async () => {
  const test = await startCasting();
  client.stop.mockClear();
  await test.restartActivity();
  await test.wait(600);
  expect(client.stop).not.toHaveBeenCalled();
  expect(client.loadMedia).toHaveBeenCalledTimes(1);
  expect(isMiniBarVisible(test)).toBe(true);
});

/** The app was ended while the TV was playing. */
async function relaunch(): Promise<Test> {
  fakeReceiver.reset({
    playerState: 'playing',
    streamPosition: 700,
    mediaInfo: { contentId: 'https://old.test', streamDuration: 1000, customData: { id: '5' } },
  });
  const test = setupTestPlayer();
  await run(test, () => {});
  return test;
}

it('shows the mini bar for a video that is still playing at launch, without reloading it', async () => {
  const test = await relaunch();
  expect(isMiniBarVisible(test)).toBe(true);
  expect(screen.getByText('Video 5')).toBeTruthy();
  expect(client.loadMedia).not.toHaveBeenCalled();

  await press(test, ids.playPauseButton);
  expect(client.pause).toHaveBeenCalled();
  await press(test, ids.backButton);
  expect(client.stop).toHaveBeenCalledTimes(1);
  expect(isMiniBarVisible(test)).toBe(false);
});

async function changeViewer(test: Test, user: SessionUser, purge: Action): Promise<void> {
  const { dispatch } = test.store;
  const channel = stdChannel();
  for (const watcher of purgeSagas) runSaga({ channel, dispatch }, watcher);
  await run(test, () => {
    dispatch(AuthenticationActions.updateSession({ tokens: {}, user }));
    dispatch(purge);
    channel.put(purge);
  });
}

const ann = { sub: 'ann' } as SessionUser;
const guest = { sub: 'guest', gue: true } as SessionUser;

describe.each([
  ['that was cast from here', startCasting],
  ['that has played on since the last launch', relaunch],
])('a video %s', (_video, cast) => {
  it.each([
    ['a sign-out, which also disconnects', ann, AppActions.purge, false],
    ['the sign-in of a guest', guest, AppActions.purge, true],
    ['a change of the profile', ann, AppActions.profileSwitchPurge, true],
  ])('stops with %s', async (_change, user, purge, isConnected) => {
    const test = await cast();
    await changeViewer(test, user, purge());
    expect(client.stop).toHaveBeenCalled();
    expect(screen.queryByTestId(ids.playPauseButton)).toBeNull();
    expect(fakeReceiver.isConnected).toBe(isConnected);
    expect(local.length).toBe(cast === relaunch ? 0 : 1);
  });
});

it('shows a video that still plays at launch only after the choice of a profile', async () => {
  NavigationState.setShouldShowUserProfileSelect(true);
  const choosing = await relaunch();
  expect(isMiniBarVisible(choosing)).toBe(false);
  screen.unmount();
  NavigationState.setShouldShowUserProfileSelect(false);
  expect(isMiniBarVisible(await relaunch())).toBe(true);
});

it('ends a session that resumes only after the sign-out', async () => {
  const test = setupTestPlayer();
  await changeViewer(test, ann, AppActions.purge());
  await run(test, fakeReceiver.resume);
  expect(fakeReceiver.isConnected).toBe(false);
  await run(test, fakeReceiver.connect);
  await run(test, fakeReceiver.resume);
  expect(fakeReceiver.isConnected).toBe(true);
});
