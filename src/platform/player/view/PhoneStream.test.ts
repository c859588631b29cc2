import { createVideoPlayer } from 'expo-video';
import { transport } from '#/platform/transport';
import { PhoneStream } from './PhoneStream';
import type { StreamListener, StreamRequest } from './types';

jest.mock('expo-video', () => ({ createVideoPlayer: jest.fn() }));
jest.mock('#/platform/transport', () => ({ transport: jest.fn() }));

const remove = jest.fn();
const listener = {
  ...{ onReady: jest.fn(), onStateChange: jest.fn(), onTimeChange: jest.fn() },
  ...{ onSeeked: jest.fn(), onTracksChange: jest.fn(), onFailure: jest.fn() },
  onSubtitlesChange: jest.fn(),
} as unknown as jest.Mocked<StreamListener>;

function open(change: Partial<StreamRequest>, facts: object) {
  const handlers = new Map<string, (event: object) => void>();
  const player = {
    ...{ playing: false, currentTime: 0, duration: 100, play: jest.fn(), release: jest.fn() },
    ...{ currentLiveTimestamp: null, currentOffsetFromLive: null, replaceAsync: jest.fn() },
    ...{ availableAudioTracks: [], availableSubtitleTracks: [] },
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
  return { player, stream, emit };
}

beforeEach(() => jest.clearAllMocks());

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

test('keeps live time continuous while native positions are relative to a sliding window', () => {
  const now = Date.UTC(2030, 4, 1);
  const live = {
    currentTime: 60,
    currentLiveTimestamp: now,
    currentOffsetFromLive: 10,
    duration: 70,
  };
  const { player, stream, emit } = open({ isLive: true }, live);
  emit('statusChange', { status: 'readyToPlay' });
  player.currentLiveTimestamp = (now + 6000) as never;
  emit('timeUpdate');
  expect(listener.onTimeChange).toHaveBeenLastCalledWith({
    position: 66,
    start: 0,
    end: 66,
    date: now / 1000 + 6,
  });
  stream.seek(36);
  expect(player.currentTime).toBe(30);
  emit('timeUpdate');
  expect(listener.onSeeked).toHaveBeenCalledTimes(1);
});

test('releases the native player on close', () => {
  const { player, stream } = open({}, {});
  stream.close();
  expect(remove).toHaveBeenCalledTimes(8);
  expect(player.release).toHaveBeenCalledTimes(1);
});

test('measures the delay from the closest that it has been to the wall clock', () => {
  const { player, emit } = open({ isLive: true }, { currentOffsetFromLive: 20 });
  const getDelay = (currentOffsetFromLive: number) => {
    Object.assign(player, { currentOffsetFromLive });
    emit('timeUpdate');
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
    audioMixingMode: 'auto',
    staysActiveInBackground: isOn,
    keepScreenOnWhilePlaying: isOn,
    allowsExternalPlayback: isOn,
  });
});

const flush = () => new Promise(setImmediate);
const respond = (text: string, url = '') =>
  jest.mocked(transport).mockResolvedValue({ url, text: async () => text } as never);

describe('sidecar subtitles', () => {
  const subtitles = ['en', 'es'].map(language => ({ language, url: `${language}.vtt` }));

  test('are offered, follow the position and can be turned off', async () => {
    respond('WEBVTT\n\n00:01.000 --> 00:03.000 line:90%\n<i>Rojo</i> &amp; azul\n¡Ya!');
    const { player, stream, emit } = open(
      { subtitles, chooseTracks: tracks => ({ subtitlesId: tracks.subtitles[1]?.id }) },
      {},
    );
    emit('sourceLoad');
    emit('statusChange', { status: 'readyToPlay' });
    await flush();
    expect(transport).toHaveBeenCalledWith('es.vtt', expect.anything());
    for (const currentTime of [1, 2, 3, 2]) {
      Object.assign(player, { currentTime });
      emit('timeUpdate');
    }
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

describe('a bitrate limit', () => {
  const url = 'https://cdn.test/7.m3u8';
  const audio = (uri: string) => `#EXT-X-MEDIA:TYPE=AUDIO,URI="${uri}"`;
  const high = '#EXT-X-STREAM-INF:AVERAGE-BANDWIDTH=5,BANDWIDTH=3000';
  const low = '#EXT-X-STREAM-INF:BANDWIDTH=500';
  const master = ['#EXTM3U', audio('en.m3u8'), high, 'hi.m3u8', low, '../lo.m3u8?t=1'].join('\r\n');
  beforeEach(() => respond(master, 'https://edge.test/a/7.m3u8'));

  test.each([1500, 100])(
    'of %d leaves the lowest variant, with absolute URLs',
    async maxBitrate => {
      const { player } = open({ url, maxBitrate }, {});
      await flush();
      expect(createVideoPlayer).toHaveBeenCalledWith(null);
      expect(atob(player.replaceAsync.mock.lastCall[0].uri.split(',')[1]).split('\n')).toEqual([
        ...['#EXTM3U', audio('https://edge.test/a/en.m3u8')],
        ...[low, 'https://edge.test/lo.m3u8?t=1', ''],
      ]);
      expect(player.play).toHaveBeenCalled();
    },
  );

  test('set during playback resumes at the same position, without a pause', async () => {
    const { player, stream, emit } = open({ url }, { currentTime: 42 });
    emit('statusChange', { status: 'readyToPlay' });
    stream.setMaxBitrate(1500);
    stream.setMaxBitrate(1500);
    await flush();
    player.currentTime = 0;
    emit('playingChange', { isPlaying: false });
    emit('statusChange', { status: 'readyToPlay' });
    expect(player.replaceAsync).toHaveBeenCalledTimes(1);
    expect(player.currentTime).toBe(42);
    expect(listener.onStateChange.mock.calls).toEqual([['waiting']]);
  });

  test('falls back to the original playlist once, and loads nothing after close', async () => {
    const { player, stream, emit } = open({ url, maxBitrate: 1500 }, {});
    await flush();
    emit('statusChange', { status: 'error' });
    expect(player.replaceAsync).toHaveBeenLastCalledWith(expect.objectContaining({ uri: url }));
    emit('statusChange', { status: 'error' });
    expect(listener.onFailure).toHaveBeenCalledTimes(1);
    stream.setMaxBitrate(1000);
    stream.close();
    await flush();
    expect(player.replaceAsync).toHaveBeenCalledTimes(2);
  });
});

test.each([
  ['file:///downloads/7/video.mp4', 'progressive'],
  ['file:///downloads/7/index.m3u8', 'hls'],
])('opens the download %s as %s, whatever the bitrate limit', (url, contentType) => {
  open({ url, maxBitrate: 100 }, {});
  expect(createVideoPlayer).toHaveBeenLastCalledWith({ uri: url, contentType });
});
