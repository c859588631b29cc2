import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { playerPlatform } from '#/platform/player/view';
import type { StreamListener } from '#/platform/player/view/types';
import { setupTestApp } from '#/testing/setupTestApp';
import { HaldenTestID as ids } from '../config/HaldenTestID';
import { transformPlayerConfig } from '../config/transformPlayerConfig';
import { transformViewConfig } from '../config/transformViewConfig';
import type { VideoResolvableSource } from '../config/types';
import { STREAM_HEAD_START_MS } from '../config/vocabulary';
import { FatalPlaybackError, PlaybackErrorKind } from '../engine/problems';
import { resolveVideo } from '../engine/resolveVideo';
import { PlayerView, type PlayerViewRef } from '../view/PlayerView';
import { RNPlayerViewDisplayType } from '../view/vocabulary';

const { MAX, MINI_BAR, MINI_PLAYER, NAKED, REGULAR } = RNPlayerViewDisplayType;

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

const stream = {
  ...{ play: jest.fn(), pause: jest.fn(), seek: jest.fn(), close: jest.fn() },
  ...{ chooseTracks: jest.fn(), setMuted: jest.fn(), setRate: jest.fn() },
  ...{ setMaxBitrate: jest.fn(), togglePictureInPicture: jest.fn() },
};
const source: VideoResolvableSource = {
  id: '7',
  isLive: false,
  beaconContext: { viewType: 'STANDARD' },
};
const handlers = {
  onCloseButtonTapEvent: jest.fn(),
  onFullScreenButtonTappedEvent: jest.fn(),
  onSubtitleTrackChangedEvent: jest.fn(),
};
let listener: StreamListener;

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  jest.mocked(playerPlatform.open).mockImplementation((_request, given) => {
    listener = given;
    return stream;
  });
  jest.mocked(resolveVideo).mockResolvedValue({
    record: { id: 7, type: 'VOD', title: 'Main event' },
    url: 'https://streams.test/7',
    subtitles: [],
  });
  setupTestApp();
});
afterEach(() => jest.useRealTimers());

const player = (displayType: RNPlayerViewDisplayType, ref = createRef<PlayerViewRef>()) => (
  <PlayerView
    {...handlers}
    playerConfig={transformPlayerConfig({})}
    ref={ref}
    viewConfig={transformViewConfig({ displayType })}
  />
);

/** Renders a player with a video playing a quarter of the way through. */
async function play(displayType: RNPlayerViewDisplayType) {
  const ref = createRef<PlayerViewRef>();
  const view = render(player(displayType, ref));
  await act(async () => {
    ref.current?.load({ source, autoPlay: true });
    await jest.advanceTimersByTimeAsync(0);
    listener.onReady();
    listener.onStateChange('playing');
    listener.onTimeChange({ position: 25, start: 0, end: 100 });
  });
  return view;
}
const tap = (locationX: number) =>
  fireEvent(screen.getByTestId('playerTouches'), 'responderRelease', {
    nativeEvent: { locationX },
    preventDefault: () => {},
  });
const press = (id: string) => fireEvent.press(screen.getByTestId(id));
const isAcceptingTouches = (id: string) => {
  let node = screen.queryByTestId(id);
  while (node && node.props['pointerEvents'] !== 'none') node = node.parent;
  return node === null;
};

test('pauses, resumes, skips and seeks from the controls', async () => {
  await play(REGULAR);
  press(ids.playPauseButton);
  expect(stream.pause).toHaveBeenCalledTimes(1);
  press(ids.fastForwardButton);
  expect(stream.seek).toHaveBeenLastCalledWith(55);

  const bar = screen.getByLabelText(getLabel(LABELS.ttsSeekBar));
  const touch = (pageX: number) => ({ nativeEvent: { locationX: pageX - 10, pageX } });
  fireEvent(bar, 'layout', { nativeEvent: { layout: { width: 200 } } });
  fireEvent(bar, 'responderGrant', touch(110));
  fireEvent(bar, 'responderMove', touch(30));
  fireEvent(bar, 'responderRelease');
  expect(stream.seek).toHaveBeenLastCalledWith(10);
  fireEvent(bar, 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  expect(stream.seek).toHaveBeenLastCalledWith(20);
});

test('hides the controls when idle and shows them on a tap or a pause', async () => {
  await play(MAX);
  act(() => jest.advanceTimersByTime(4000));
  expect(isAcceptingTouches(ids.playPauseButton)).toBe(false);
  tap(0);
  expect(isAcceptingTouches(ids.playPauseButton)).toBe(true);
  act(() => jest.advanceTimersByTime(4000));
  expect(isAcceptingTouches(ids.playPauseButton)).toBe(false);
  act(() => listener.onStateChange('paused'));
  act(() => jest.advanceTimersByTime(4000));
  expect(isAcceptingTouches(ids.playPauseButton)).toBe(true);
});

it.each(['click', 'accessibilityTap'])('shows the controls to a switch by %s', async event => {
  await play(MAX);
  const name = { name: getLabel(LABELS.video) };
  expect(screen.queryByRole('button', name)).toBeNull();
  act(() => jest.advanceTimersByTime(4000));
  fireEvent(screen.getByRole('button', name), event);
  // Stepping from one control to the next takes a while.
  act(() => jest.advanceTimersByTime(20_000));
  expect(isAcceptingTouches(ids.playPauseButton)).toBe(true);
  act(() => jest.advanceTimersByTime(20_000));
  expect(isAcceptingTouches(ids.playPauseButton)).toBe(false);
});

test('shows the controls for as long as a finger drags the seek bar', async () => {
  await play(MAX);
  const bar = screen.getByLabelText(getLabel(LABELS.ttsSeekBar));
  fireEvent(bar, 'touchStart');
  act(() => jest.advanceTimersByTime(10_000));
  expect(isAcceptingTouches(ids.playPauseButton)).toBe(true);
  fireEvent(bar, 'touchEnd');
  act(() => jest.advanceTimersByTime(4000));
  expect(isAcceptingTouches(ids.playPauseButton)).toBe(false);
});

test('rewinds on a double tap on one side of the video', async () => {
  await play(MAX);
  const image = screen.getByTestId('playerTouches');
  fireEvent(image, 'layout', { nativeEvent: { layout: { width: 300 } } });
  tap(20);
  tap(280);
  expect(stream.seek).not.toHaveBeenCalled();
  tap(20);
  tap(30);
  expect(stream.seek).toHaveBeenLastCalledWith(15);
});

test('offers watch from start until it is used', async () => {
  const viewConfig = transformViewConfig({ isWatchFromStartMarkerEnabled: true });
  const ref = createRef<PlayerViewRef>();
  const displayType = MAX;
  render(<PlayerView ref={ref} viewConfig={{ ...viewConfig, displayType }} />);
  const reach = (position: number) => listener.onTimeChange({ position, start: 0, end: 3600 });
  await act(async () => {
    ref.current?.load({ source: { ...source, startAt: 600 }, autoPlay: true });
    await jest.advanceTimersByTimeAsync(0);
    listener.onReady();
    reach(600);
  });
  press(ids.resumeFromButton);
  expect(stream.seek).toHaveBeenLastCalledWith(0);
  act(() => {
    listener.onSeeked();
    reach(1);
  });
  expect(screen.queryByTestId(ids.resumeFromButton)).toBeNull();
});

test('selects subtitles in the settings and shows them over the video', async () => {
  await play(REGULAR);
  const english = { id: '0', name: 'English', language: 'en' };
  act(() => listener.onTracksChange({ audio: [english], subtitles: [english], audioId: '0' }));
  press(ids.settingsButton);
  // A single audio language has no setting.
  expect(screen.queryByTestId(ids.settingsAudioTrackButton)).toBeNull();
  press(ids.settingsSubtitleButton);
  fireEvent.press(screen.getByText('English'));
  expect(stream.chooseTracks).toHaveBeenCalledWith({ audioId: '0', subtitlesId: '0' });
  expect(handlers.onSubtitleTrackChangedEvent).toHaveBeenCalledWith({
    name: 'English',
    language: 'en',
  });
  press(ids.subtitlesBackButton);
  press(ids.settingsBackButton);
  expect(screen.queryByTestId(ids.settingsBackButton)).toBeNull();
  act(() => listener.onSubtitlesChange(['What a', 'counter!']));
  expect(screen.getByText(/What a.*counter!/)).toBeTruthy();
});

test('names a subtitle file after its language', async () => {
  await play(REGULAR);
  const file = { id: '0', name: 'fr', language: 'fr' };
  act(() => listener.onTracksChange({ audio: [], subtitles: [file] }));
  press(ids.settingsButton);
  press(ids.settingsSubtitleButton);
  expect(screen.getByText('Français')).toBeTruthy();
});

test('closes the settings when another video starts', async () => {
  const ref = createRef<PlayerViewRef>();
  render(player(REGULAR, ref));
  const load = (id: string) =>
    act(async () => {
      ref.current?.load({ source: { ...source, id }, autoPlay: true });
      await jest.advanceTimersByTimeAsync(STREAM_HEAD_START_MS);
    });
  await load('7');
  press(ids.settingsButton);
  expect(screen.getByTestId(ids.settingsBackButton)).toBeTruthy();
  await load('8');
  expect(screen.queryByTestId(ids.settingsBackButton)).toBeNull();
});

test('removes the live badge when the stream has ended', async () => {
  const ref = createRef<PlayerViewRef>();
  render(player(REGULAR, ref));
  await act(async () => {
    ref.current?.load({ source: { ...source, isLive: true }, autoPlay: true });
    await jest.advanceTimersByTimeAsync(0);
    listener.onReady();
    listener.onStateChange('playing');
    listener.onTimeChange({ position: 100, start: 0, end: 100 });
  });
  expect(screen.getByTestId(ids.liveBadge)).toBeTruthy();
  act(() => listener.onStateChange('ended'));
  expect(screen.queryByTestId(ids.liveBadge)).toBeNull();
});

test('hides the settings button when there is nothing to choose', async () => {
  const ref = createRef<PlayerViewRef>();
  render(player(REGULAR, ref));
  const load = (isLive: boolean) =>
    act(async () => ref.current?.load({ source: { ...source, isLive }, autoPlay: true }));
  await load(true);
  // A stream that is slow to start doesn't hold the controls back for long.
  await act(() => jest.advanceTimersByTimeAsync(STREAM_HEAD_START_MS));
  expect(screen.getByTestId(ids.backButton)).toBeTruthy();
  expect(screen.queryByTestId(ids.settingsButton)).toBeNull();
  await load(false);
  expect(screen.getByTestId(ids.settingsButton)).toBeTruthy();
});

test('shows an error with a retry button', async () => {
  await play(REGULAR);
  jest.mocked(resolveVideo).mockRejectedValue(new Error('gone'));
  await act(async () => {
    listener.onFailure({ message: 'gone', status: 403 });
    await jest.advanceTimersByTimeAsync(60_000);
  });
  expect(screen.getByText(getLabel(LABELS.errorLoadingVideo))).toBeTruthy();
  jest
    .mocked(resolveVideo)
    .mockClear()
    .mockReturnValue(new Promise(() => {}));
  press(ids.retryButton);
  expect(resolveVideo).toHaveBeenCalledTimes(1);
});

test('starts an unreleased video automatically soon after its release', async () => {
  const scheduledAt = new Date(Date.now() + 5000).toISOString();
  const release = { type: 'PREMIERE', state: 'READY_FOR_RELEASE', scheduledAt } as const;
  const record = { ...{ id: 7, type: 'VOD' }, onlinePlayback: 'NOT_AVAILABLE' };
  jest.mocked(resolveVideo).mockRejectedValueOnce(
    new FatalPlaybackError(PlaybackErrorKind.NO_STREAM, {
      ...record,
      computedReleases: [release],
    }),
  );
  await play(REGULAR);
  expect(screen.getByText(getLabel(LABELS.eventStartsIn))).toBeTruthy();
  expect(resolveVideo).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTimeAsync(7000));
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(resolveVideo).toHaveBeenCalledTimes(2);
  expect(screen.queryByText(getLabel(LABELS.eventStartsIn))).toBeNull();
});

test.each([MINI_PLAYER, MINI_BAR])('"%s" can expand or close the video', async type => {
  await play(type);
  press(ids.fullscreenButton);
  expect(handlers.onFullScreenButtonTappedEvent).toHaveBeenCalledTimes(1);
  press(ids.backButton);
  expect(handlers.onCloseButtonTapEvent).toHaveBeenCalledTimes(1);
  expect(screen.queryByTestId(ids.settingsButton)).toBeNull();
});

test('keeps a mini player control mounted while dragged by it, without pressing it', async () => {
  const view = await play(MINI_PLAYER);
  const button = screen.getByTestId(ids.backButton);
  view.rerender(player(NAKED));
  expect(screen.getByTestId(ids.backButton, { includeHiddenElements: true })).toBe(button);
  fireEvent.press(button);
  expect(handlers.onCloseButtonTapEvent).not.toHaveBeenCalled();
  expect(screen.queryByTestId(ids.backButton)).toBeNull();
});

test('keeps the video mounted across layouts, and stops playback on unmount', async () => {
  const view = await play(REGULAR);
  const image = screen.UNSAFE_getByType('Surface' as never);
  view.rerender(player(MINI_PLAYER));
  view.rerender(player(NAKED));
  expect(screen.queryByTestId(ids.playPauseButton)).toBeNull();
  expect(screen.UNSAFE_getByType('Surface' as never)).toBe(image);
  expect(stream.close).not.toHaveBeenCalled();
  view.unmount();
  expect(stream.close).toHaveBeenCalledTimes(1);
});
