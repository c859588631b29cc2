import { act, fireEvent } from '@testing-library/react-native';
import { DeviceInfo } from '#/base/DeviceInfo';
import * as deviceType from '#/base/deviceType';
import { navigateToVideoIfHasAccess } from '#/components/access/navigateToVideoIfHasAccess';
import { ContentActions } from '#/content/actions';
import { DownloadActions } from '#/downloads/actions';
import { DownloadManager } from '#/downloads/DownloadManager';
import { DownloadStates } from '#/downloads/types';
import { WebSocketManager } from '#/live/WebSocketManager';
import { backPress } from '#/platform/backPress';
import type { BackPressChain } from '#/platform/backPress/BackPressChain';
import { keyboard } from '#/platform/keyboard';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { setupTestPlayer } from '#/testing/setupTestPlayer';
import { VideoActions } from '../video/actions';
import { VideoError } from '../video/types';
import { RNPlayerViewDisplayType } from '../view/vocabulary';

jest.mock('../controls/BuiltInPlayer', () => ({
  BuiltInPlayer: jest.requireActual('#/testing/setupTestPlayer').FakePlayer,
}));

jest.mock('#/components/access/navigateToVideoIfHasAccess', () => ({
  navigateToVideoIfHasAccess: jest.fn(),
}));

beforeEach(() => {
  jest.useFakeTimers();
  SupportedFeatures.updateConfig({ enableMiniPlayer: false, enableHeartbeatTracking: true });
});
afterEach(() => jest.useRealTimers());

type Test = ReturnType<typeof setupTestPlayer>;

const reach = (test: Test, currentPosition: number, fields = {}) =>
  test.emit('topPlaybackPositionChangedEvent', {
    currentPosition,
    seekableDuration: 100,
    viewingContext: {},
    ...fields,
  });

it('tracks playback analytics events', async () => {
  const test = setupTestPlayer();
  await test.play({ id: 5 }, { title: 'Final' });
  test.emit('topPlayerStateChangedEvent', { state: 'LOADING' });
  test.emit('topPlayerStateChangedEvent', { state: 'LOADED' });
  const described = { id: 5, type: 'VOD', title: 'Final', viewType: 'portrait', isTrailer: false };
  expect(test.getTracked('video.start')).toMatchObject([{ ...described, content_id: 5 }]);

  // Continuous playback counts as watch time; a seek across half the video doesn't.
  for (const position of [0, 6, 12, 18, 80, 86]) {
    reach(test, position, { viewingContext: { isAirplaying: true } });
    await test.wait(6000);
  }
  expect(test.getTracked('video.watchtime.15.s')).toHaveLength(1);
  expect(test.getTracked('video.75.percent')).toHaveLength(1);
  expect(test.getTracked('video.heartbeat')).toHaveLength(6);
  expect(test.getTracked('video.heartbeat')[0]).toMatchObject({ viewType: 'airplay' });

  test.emit('topSeekEndedEvent', { seekStartAt: 86, seekEndAt: 20 });
  test.emit('topHttpErrorEvent', { code: 404, reason: 3 });
  test.emit('topPlaybackErrorEvent', { message: 'No video', reason: 'none' });
  expect(test.getTracked('video.playback.seek')).toMatchObject([{ direction: 'backward' }]);
  expect(test.getTracked('video.error')).toMatchObject([
    { errorCode: 404, errorReason: 'NOT_FOUND' },
    { errorMessage: 'No video' },
  ]);
  expect(test.getTracked('video.error')[1]).not.toHaveProperty('errorReason');

  test.emit('topCloseButtonTapEvent');
  await test.wait(300);
  expect(test.getTracked('video.exit')).toMatchObject([described]);
});

it('shows whether the close button minimises after leaving full screen', async () => {
  const test = setupTestPlayer();
  SupportedFeatures.updateConfig({ enableMiniPlayer: true });
  await test.play({ id: 5 });
  const isChevron = () => test.getView().toggles.isCloseButtonIconChevron;
  expect(isChevron()).toBe(true);
  for (const expected of [false, true]) {
    test.emit('topFullScreenButtonTappedEvent', {});
    await test.wait(1000);
    expect(isChevron()).toBe(expected);
  }
});

it('covers an upright tablet like a full screen, where the side panel can be opened', async () => {
  const tablet = jest.replaceProperty(deviceType, 'isTablet', true);
  const test = setupTestPlayer();
  await test.play({ id: 5 });
  expect(test.getView()).toMatchObject({
    displayType: RNPlayerViewDisplayType.MAX,
    toggles: { isFullscreenButtonHidden: true },
  });
  tablet.restore();
});

it('closes the keyboard of the chat below the video in full screen', async () => {
  const test = setupTestPlayer();
  await test.play({ id: 5 });
  const dismiss = jest.spyOn(keyboard, 'dismiss');
  test.emit('topFullScreenButtonTappedEvent', {});
  await test.wait(1000);
  expect(dismiss).toHaveBeenCalledTimes(1);
});

it('closes on a back press before the form that a link opened it over', async () => {
  const test = setupTestPlayer();
  const closeForm = jest.fn(() => true);
  const form = backPress.addListener(closeForm);
  await test.play({ id: 5 });
  const press = async () => {
    (backPress as BackPressChain).press();
    await test.wait(300);
  };
  await press();
  expect(test.getCurrent()).toBeUndefined();
  expect(closeForm).not.toHaveBeenCalled();
  await press();
  expect(closeForm).toHaveBeenCalledTimes(1);
  form.remove();
});

it('ends picture in picture when the video fails in it', async () => {
  DeviceInfo.isPipSupported = true;
  const test = setupTestPlayer();
  await test.play({ id: 5 });
  const { sessionId = 0 } = test.getCurrent() ?? {};
  const isActive = () => test.store.getState().data.app.isPipActive;
  test.emit('topEnterPipEvent');
  expect(isActive()).toBe(true);
  act(() => {
    const error = VideoError.NO_ACCESS;
    test.store.dispatch(VideoActions.createVideoSessionFailure({ sessionId, error }));
  });
  test.emit('topExitPipEvent');
  await test.wait(100);
  expect(isActive()).toBe(false);
});

it('seeks to a chapter each time it is pressed', async () => {
  const test = setupTestPlayer();
  await test.play({ id: 5 });
  for (let press = 0; press < 2; press += 1) {
    await act(async () => void test.store.dispatch(VideoActions.seekTo(0)));
  }
  expect(test.getCommands('seekToPosition')).toEqual([{ position: 0 }, { position: 0 }]);
  expect(test.getCurrent()?.seekPosition).toBeNull();
});

it('closes after a trailer without saving progress', async () => {
  const test = setupTestPlayer();
  await test.play({ id: 5, isTrailer: true });
  reach(test, 50);
  test.emit('topPlayerStateChangedEvent', { state: 'ENDED' });
  await test.wait(300);
  expect(test.getCurrent()).toBeUndefined();
  expect(test.store.getState().heartbeats[5]).toBeUndefined();
});

it('saves the position of a streamed video on its downloaded copy, for offline playback', async () => {
  const save = jest.spyOn(DownloadManager, 'updateWatchProgress').mockResolvedValue();
  const test = setupTestPlayer();
  const downloadState = DownloadStates.DOWNLOADED;
  test.store.dispatch(DownloadActions.addItem({ id: 5, type: 'VOD', downloadState }));
  await test.play({ id: 5 });
  reach(test, 50);
  expect(save).not.toHaveBeenCalled();
  test.emit('topCloseButtonTapEvent');
  await test.wait(300);
  expect(save.mock.calls).toEqual([[5, 50]]);
});

it.each([
  ['where the viewer stopped', { watchProgress: 40 }, 40],
  ['from the beginning', { resumePosition: 0, watchProgress: 40 }, 0],
])('starts a downloaded copy %s', async (_name, start, startAt) => {
  const test = setupTestPlayer();
  const downloadState = DownloadStates.DOWNLOADED;
  test.store.dispatch(DownloadActions.addItem({ id: 5, type: 'VOD', downloadState }));
  await test.play({ id: 5, shouldPlayOffline: true, ...start });
  expect(test.getCommands('load')).toMatchObject([{ source: { preferDownloaded: true, startAt } }]);
});

it('opens a video of an ended event only once', async () => {
  const test = setupTestPlayer();
  await test.play({ id: 7 }, { type: 'LIVE', live: true });
  const { sessionId = 0 } = test.getCurrent() ?? {};
  const contentList = [{ id: 8, type: 'VOD', accessLevel: 'DENIED' }];
  const paging = { lastSeen: null, moreDataAvailable: false };
  act(() => {
    test.store.dispatch(
      ContentActions.fetchContentsByEventIdSuccess({ contentList, eventId: 7, paging }),
    );
    test.store.dispatch(VideoActions.createVideoSessionFailure({ sessionId, error: 0 }));
  });
  await test.wait(60_000);
  const opened = jest.mocked(navigateToVideoIfHasAccess).mock.calls.map(([, video]) => video);
  expect(opened).toMatchObject([{ id: 8, type: 'VOD' }]);
});
it("shows the EPG programme at the playhead's time", async () => {
  const test = setupTestPlayer();
  const now = Date.now();
  const hour = 3_600_000;
  const programme = (episode: string, from: number) => ({
    id: from,
    episode,
    startDate: new Date(now + from * hour).toISOString(),
    endDate: new Date(now + (from + 1) * hour).toISOString(),
  });
  const programmingInfo = {
    channelId: 3,
    currentProgramme: programme('Live now', -0.5),
    nextProgramme: programme('Later', 0.5),
  };
  await test.play({ id: 7 }, { type: 'LIVE', live: true, programmingInfo });
  expect(test.getView().nowPlaying).toMatchObject({ title: 'Live now' });

  const fetchBack = jest.spyOn(ContentActions, 'fetchPastProgrammes');
  for (const minutes of [-90, -89]) {
    reach(test, 0, { currentDate: (now + minutes * 60_000) / 1000 });
    await test.wait(6000);
  }
  expect(fetchBack).toHaveBeenCalledTimes(1);
});

it('removes its listeners on unmount', async () => {
  const removed = jest.spyOn(WebSocketManager, 'removeEventListeners');
  const test = setupTestPlayer();
  await test.play({ id: 5 });
  test.unmount();
  expect(removed).toHaveBeenCalledTimes(1);
  expect(test.getTracked('video.exit')).toEqual([]);
  expect(test.store.getState().video.sessions).not.toEqual({});
});

it('offers Retry when the session fails, and then loads the video again', async () => {
  const test = setupTestPlayer();
  await test.play({ id: 5 });
  const sessionId = test.getCurrent()?.sessionId ?? 0;
  const error = new Error('The service is unavailable');
  await act(async () => {
    test.store.dispatch(VideoActions.createVideoSessionFailure({ sessionId, error }));
  });
  expect(test.getCommands('unload')).toHaveLength(1);

  fireEvent.press(test.getByText(/^retry$/i));
  await test.wait();
  expect(test.queryByText('This content is not available')).toBeNull();
  expect(test.getCommands('load')).toMatchObject([
    { source: { id: '5' } },
    { source: { id: '5' } },
  ]);
});
