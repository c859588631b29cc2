import { createVideoPlayer } from 'expo-video';
import { DeviceEventEmitter, Platform } from 'react-native';
import { appState } from '#/platform/appState';
import { reachability } from '#/platform/reachability';
import { transport } from '#/platform/transport';
import { PhoneStream } from './PhoneStream';
import type { StreamListener, StreamRequest } from './types';

jest.mock('expo-video', () => ({ createVideoPlayer: jest.fn() }));
jest.mock('#/platform/transport', () => ({ transport: jest.fn() }));

const remove = jest.fn();
const listener = {
  ...{ onReady: jest.fn(), onStateChange: jest.fn(), onTimeChange: jest.fn() },
  ...{ onSeeked: jest.fn(), onTracksChange: jest.fn(), onFailure: jest.fn() },
  ...{ onSubtitlesChange: jest.fn(), onPictureInPictureChange: jest.fn() },
} as unknown as jest.Mocked<StreamListener>;

function open(change: Partial<StreamRequest>, facts: object) {
  const handlers = new Map<string, (event: object) => void>();
  const player = {
    ...{ playing: false, currentTime: 0, duration: 100, playbackRate: 1 },
    ...{ play: jest.fn(), pause: jest.fn(), release: jest.fn() },
    replaceAsync: jest.fn().mockResolvedValue(undefined),
    ...{ currentLiveTimestamp: null, currentOffsetFromLive: null },
    ...{ availableAudioTracks: [], availableSubtitleTracks: [], availableVideoTracks: [] },
    addListener: (name: string, handler: (event: object) => void) => {
      handlers.set(name, handler);
      return { remove };
    },
    ...facts,
  };
  jest.mocked(createVideoPlayer).mockReturnValue(player as never);
  const stream = new PhoneStream(
    {
      ...{ url: 'u', isLive: false, isPaused: false, isMuted: false, rate: 1, subtitles: [] },
      chooseTracks: () => ({}),
      ...change,
    },
    listener,
  );
  const emit = (name: string, event: object = {}) => handlers.get(name)?.(event);
  // Reading these properties blocks, so the player's own stay as they were.
  const emitTime = (time: object) =>
    emit('timeUpdate', {
      currentTime: 0,
      currentLiveTimestamp: null,
      currentOffsetFromLive: null,
      ...time,
    });
  return { player, stream, emit, emitTime };
}

const flush = () => new Promise(setImmediate);
const respond = (text: string) =>
  jest.mocked(transport).mockResolvedValue({ text: async () => text } as never);

beforeEach(() => jest.clearAllMocks());
afterEach(() => jest.restoreAllMocks());

test('starts at the requested position, and reports neither a stall nor the end as a pause', () => {
  const { player, emit } = open({ startAt: 30 }, { status: 'readyToPlay' });
  emit('statusChange', { status: 'readyToPlay' });
  expect(player.currentTime).toBe(30);
  expect(listener.onReady).toHaveBeenCalledTimes(1);
  emit('playingChange', { isPlaying: false });
  Object.assign(player, { status: 'loading' });
  emit('playingChange', { isPlaying: false });
  emit('playToEnd');
  emit('playingChange', { isPlaying: false });
  expect(listener.onStateChange.mock.calls).toEqual([['paused'], ['waiting'], ['ended']]);
});

test.each([
  ['at a past moment', -20, 40],
  ['at its edge if the requested moment lies beyond it', 7200, 60],
])('starts a live stream %s', (_case, offset, currentTime) => {
  const now = Date.UTC(2030, 4, 1);
  const live = { currentTime: 60, currentLiveTimestamp: now, currentOffsetFromLive: 10 };
  const { player, emit } = open({ isLive: true, startAt: now / 1000 + offset }, live);
  emit('statusChange', { status: 'readyToPlay' });
  expect(player.currentTime).toBe(currentTime);
});

test('keeps live time continuous while native positions are relative to a sliding window', () => {
  const now = Date.UTC(2030, 4, 1);
  const live = { currentTime: 60, currentLiveTimestamp: now, currentOffsetFromLive: 10 };
  const { player, stream, emit, emitTime } = open({ isLive: true }, live);
  emit('statusChange', { status: 'readyToPlay' });
  const later = { ...live, currentLiveTimestamp: now + 6000 };
  emitTime(later);
  expect(listener.onTimeChange).toHaveBeenLastCalledWith({
    position: 66,
    start: 6,
    end: 66,
    date: now / 1000 + 6,
  });
  Object.assign(player, later);
  stream.seek(36);
  expect(player.currentTime).toBe(30);
  emitTime(later);
  expect(listener.onSeeked).toHaveBeenCalledTimes(1);
});

describe('a live stream on iOS', () => {
  const segments = '#EXTINF:6,\na.ts\n'.repeat(13);
  const playlist = (tags: string) => `#EXTM3U\n${tags}\n${segments}`;

  test.each([
    ['a sliding', playlist('#EXT-X-MEDIA-SEQUENCE:120'), 40],
    ['a growing', playlist('#EXT-X-MEDIA-SEQUENCE:0'), 0],
    ['an event', playlist('#EXT-X-MEDIA-SEQUENCE:7\n#EXT-X-PLAYLIST-TYPE:EVENT'), 0],
  ])('can be rewound as far as %s playlist reaches', async (_kind, text, start) => {
    jest.replaceProperty(Platform, 'OS', 'ios');
    respond(text);
    const availableVideoTracks = [{ url: null }, { url: 'https://cdn.test/720.m3u8' }];
    const { emit, emitTime } = open({ isLive: true }, { duration: 0, availableVideoTracks });
    emit('sourceLoad');
    emit('statusChange', { status: 'readyToPlay' });
    await flush();
    expect(transport).toHaveBeenCalledWith('https://cdn.test/720.m3u8', expect.anything());
    emitTime({ currentTime: 100 });
    expect(listener.onTimeChange).toHaveBeenLastCalledWith({ position: 100, start, end: 100 });
  });
});

test('sets the speed only while the video plays, because on iOS that starts it', () => {
  const { player, stream, emit } = open({ isPaused: true, rate: 1.5 }, { status: 'readyToPlay' });
  emit('statusChange', { status: 'readyToPlay' });
  stream.setRate(2);
  expect(player.playbackRate).toBe(1);
  // The lock screen resumes without asking.
  emit('playingChange', { isPlaying: true });
  expect(player.playbackRate).toBe(2);
  stream.setRate(0.5);
  expect(player.playbackRate).toBe(0.5);
  stream.pause();
  stream.setRate(1);
  expect(player.playbackRate).toBe(0.5);
  stream.play();
  expect(player.playbackRate).toBe(1);
});

test('fails on an iPhone after 20 seconds without new data while online', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  const network = jest.spyOn(reachability, 'fetch');
  const { player, stream, emit } = open({}, { status: 'readyToPlay', bufferedPosition: 40 });
  emit('statusChange', { status: 'readyToPlay' });
  Object.assign(player, { status: 'loading' });
  emit('playingChange', { isPlaying: false });
  const wait = async (bufferedPosition: number, isConnected: boolean) => {
    Object.assign(player, { bufferedPosition });
    network.mockResolvedValue({ type: 'wifi', isConnected, isInternetReachable: isConnected });
    jest.advanceTimersByTime(20_000);
    await flush();
    return listener.onFailure.mock.calls.length;
  };
  await expect(wait(41, true)).resolves.toBe(0);
  await expect(wait(41, false)).resolves.toBe(0);
  await expect(wait(41, true)).resolves.toBe(1);
  // As after a night on pause, when the URL has expired.
  stream.pause();
  stream.play();
  await expect(wait(41, true)).resolves.toBe(2);
  stream.play();
  emit('playingChange', { isPlaying: true });
  expect(jest.getTimerCount()).toBe(0);
  // At its end, the video has run out of data.
  emit('playingChange', { isPlaying: false });
  emit('playToEnd');
  await expect(wait(41, true)).resolves.toBe(2);
  jest.useRealTimers();
});

test('pauses when the headphones are unplugged, and releases the native player on close', () => {
  const { player, stream } = open({ nowPlaying: {} }, {});
  DeviceEventEmitter.emit('headphonesUnplugged');
  stream.close();
  DeviceEventEmitter.emit('headphonesUnplugged');
  expect(player.pause).toHaveBeenCalledTimes(1);
  expect(remove).toHaveBeenCalledTimes(8);
  expect(player.release).toHaveBeenCalledTimes(1);
});

test("keeps Android's playback service running until the next video plays in the background", () => {
  const state = jest.spyOn(appState, 'current', 'get').mockReturnValue('background');
  const { player, stream, emit } = open({ nowPlaying: {} }, {});
  emit('playToEnd');
  stream.close();
  const next = open({ nowPlaying: {} }, { playing: true });
  expect(player.release).not.toHaveBeenCalled();
  next.emit('statusChange', { status: 'readyToPlay' });
  expect(player.release).toHaveBeenCalledTimes(1);
  next.stream.close();
  expect(next.player.release).toHaveBeenCalledTimes(1);
  state.mockRestore();
});

test('leaves its player to the next stream in picture in picture', () => {
  const { player, stream, emit } = open({ allowsPictureInPicture: true }, {});
  stream.reportPictureInPicture(true);
  emit('playToEnd');
  stream.close();
  expect(player.release).not.toHaveBeenCalled();

  const preview = open({}, {});
  expect(preview.player.replaceAsync).not.toHaveBeenCalled();

  player.play.mockClear();
  const next = open({ url: 'next', allowsPictureInPicture: true, startAt: 30 }, {}).stream;
  expect(next.player).toBe(player);
  expect(player.replaceAsync).toHaveBeenCalledWith(expect.objectContaining({ uri: 'next' }));
  // Its old source must neither continue nor seek.
  expect([player.play.mock.calls.length, player.currentTime]).toEqual([0, 0]);
  emit('statusChange', { status: 'readyToPlay' });
  expect([player.play.mock.calls.length, player.currentTime]).toEqual([1, 30]);

  next.close();
  next.reportPictureInPicture(false);
  expect(player.release).toHaveBeenCalledTimes(1);
});

test('measures the delay from the closest that it has been to the wall clock', () => {
  const { emit, emitTime } = open({ isLive: true }, { currentOffsetFromLive: 20 });
  const getDelay = (currentOffsetFromLive: number) => {
    emitTime({ currentOffsetFromLive });
    const [time] = listener.onTimeChange.mock.lastCall ?? [];
    return time && time.end - time.position;
  };
  emit('statusChange', { status: 'readyToPlay' });
  expect([20, 80, 18, 20].map(getDelay)).toEqual([0, 60, 0, 2]);
});

test.each([
  ['a preview', {}, false],
  ['a video', { nowPlaying: {}, keepsScreenOn: true, allowsExternalPlayback: true }, true],
])('sets background playback, screen and AirPlay for %s', (_name, request, isOn) => {
  expect(open(request, {}).player).toMatchObject({
    staysActiveInBackground: isOn,
    keepScreenOnWhilePlaying: isOn,
    allowsExternalPlayback: isOn,
  });
});

describe('sidecar subtitles', () => {
  const subtitles = ['en', 'es'].map(language => ({ language, url: `${language}.vtt` }));

  test('are offered, follow the position and can be turned off', async () => {
    respond('WEBVTT\n\n00:01.000 --> 00:03.000 line:90%\n<i>Rojo</i> &amp; azul\n¡Ya!');
    const { stream, emit, emitTime } = open(
      { subtitles, chooseTracks: tracks => ({ subtitlesId: tracks.subtitles[1]?.id }) },
      {},
    );
    emit('sourceLoad');
    emit('statusChange', { status: 'readyToPlay' });
    await flush();
    expect(transport).toHaveBeenCalledWith('es.vtt', expect.anything());
    for (const currentTime of [1, 2, 3, 2]) emitTime({ currentTime });
    stream.chooseTracks({});
    const lines = ['Rojo & azul', '¡Ya!'];
    expect(listener.onSubtitlesChange.mock.calls).toEqual([[lines], [[]], [lines], [[]]]);
  });

  test('count as off when their file fails to load', async () => {
    respond('<html>');
    open({ subtitles }, {}).stream.chooseTracks({ subtitlesId: '0' });
    await flush();
    const ids = listener.onTracksChange.mock.calls.map(([tracks]) => tracks.subtitlesId);
    expect(ids).toEqual(['0', undefined]);
  });
});

test('limits the size to what stays within the bitrate, without reloading the stream', () => {
  const toTrack = ([height, peakBitrate]: number[]) => ({
    size: { width: (height ?? 0) * 2, height },
    peakBitrate,
  });
  const tracks = [
    [1080, 5000],
    [360, 500],
    [720, 3000],
    [720, 1400],
    [480, 900],
  ].map(toTrack);
  const { player, stream, emit } = open({ maxBitrate: 1500 }, { maxResolution: null });
  Object.assign(player, { availableVideoTracks: tracks });
  emit('sourceLoad');
  expect(player).toHaveProperty('maxResolution.height', 480);
  const getHeight = (maxBitrate?: number) => {
    stream.setMaxBitrate(maxBitrate);
    return (player as { maxResolution?: { height: number } | null }).maxResolution?.height;
  };
  expect([3000, 100, 9000, undefined].map(getHeight)).toEqual([720, 360, undefined, undefined]);
  expect(createVideoPlayer).toHaveBeenCalledTimes(1);
});

test.each([
  ['file:///downloads/7/video.mp4', 'progressive'],
  ['file:///downloads/7/index.m3u8', 'hls'],
])('opens the download %s as %s', (url, contentType) => {
  open({ url }, {});
  expect(createVideoPlayer).toHaveBeenLastCalledWith({ uri: url, contentType }, expect.anything());
});
