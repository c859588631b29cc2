import type Hls from 'hls.js';
import { BrowserStream } from './BrowserStream';
import { loadHls } from './hlsLibrary';
import type { StreamRequest } from './types';

jest.mock('./hlsLibrary', () => ({ loadHls: jest.fn() }));

type Handler = (event: string, data: object) => void;
const English = { name: 'English', lang: 'en' };
const Spanish = { name: 'Español', lang: 'es' };

/** Fakes hls.js, which can't play without a real browser. */
class TestHls {
  static readonly isSupported = () => true;
  static readonly Events = {
    MANIFEST_PARSED: 'parsed',
    ERROR: 'error',
    AUDIO_TRACKS_UPDATED: 'audio',
    AUDIO_TRACK_SWITCHED: 'audioSwitched',
    SUBTITLE_TRACKS_UPDATED: 'subtitles',
    SUBTITLE_TRACK_SWITCH: 'subtitleSwitch',
  };
  static readonly ErrorTypes = { MEDIA_ERROR: 'media' };
  static latest: TestHls;

  readonly handlers = new Map<string, Handler>();
  readonly levels = [{ bitrate: 500 }, { bitrate: 1400 }, { bitrate: 3000 }];
  readonly allAudioTracks = [English, Spanish];
  readonly allSubtitleTracks = [English, Spanish];
  audioTracks = this.allAudioTracks;
  subtitleTracks = this.allSubtitleTracks;
  audioTrack = 0;
  subtitleTrack = -1;
  autoLevelCapping = -1;
  subtitleDisplay = true;
  readonly setAudioOption = jest.fn();
  readonly setSubtitleOption = jest.fn();
  readonly attachMedia = jest.fn();
  readonly loadSource = jest.fn();
  readonly startLoad = jest.fn();
  readonly stopLoad = jest.fn();
  readonly recoverMediaError = jest.fn();
  readonly destroy = jest.fn();

  constructor(readonly config: { startPosition: number }) {
    TestHls.latest = this;
  }

  on(event: string, handler: Handler): void {
    this.handlers.set(event, handler);
  }

  emit(event: string, data: object = {}): void {
    this.handlers.get(event)?.(event, data);
  }
}

const listener = {
  ...{ onReady: jest.fn(), onStateChange: jest.fn(), onTimeChange: jest.fn() },
  ...{ onSeeked: jest.fn(), onTracksChange: jest.fn(), onSubtitlesChange: jest.fn() },
  ...{ onFailure: jest.fn(), onPictureInPictureChange: jest.fn() },
  onExternalPlaybackChange: jest.fn(),
};

const request: StreamRequest = {
  url: 'https://streams.test/index.m3u8',
  ...{ isLive: false, isPaused: false, isMuted: false, rate: 1, subtitles: [] },
  chooseTracks: () => ({}),
};

async function open(change: Partial<StreamRequest> = {}) {
  const stream = new BrowserStream({ ...request, ...change }, listener);
  await Promise.resolve();
  await Promise.resolve();
  TestHls.latest.emit('parsed');
  return { stream, hls: TestHls.latest, element: stream.element };
}

/** Fakes `seconds` of buffer ahead of the current position. */
function buffer(element: HTMLVideoElement, seconds: number): void {
  const buffered = { length: 1, start: () => 0, end: () => element.currentTime + seconds };
  Object.defineProperty(element, 'buffered', { value: buffered, configurable: true });
}

const broken = { fatal: true, type: 'network', details: 'fragLoadError' };

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  jest.mocked(loadHls).mockResolvedValue(TestHls as unknown as typeof Hls);
  const { prototype } = HTMLMediaElement;
  jest.spyOn(prototype, 'play').mockResolvedValue();
  jest.spyOn(prototype, 'pause').mockReturnValue();
  jest.spyOn(prototype, 'load').mockReturnValue();
  Object.defineProperty(prototype, 'textTracks', { value: new EventTarget(), configurable: true });
  Object.assign(prototype.textTracks, { [Symbol.iterator]: () => [][Symbol.iterator]() });
});
afterEach(() => jest.useRealTimers());

test('applies the languages and the bitrate cap before anything loads', async () => {
  const { hls } = await open({
    startAt: 30,
    maxBitrate: 1500,
    chooseTracks: () => ({ audioId: '1' }),
  });
  expect(hls.config.startPosition).toBe(30);
  expect(hls.setAudioOption).toHaveBeenCalledWith(Spanish);
  const [none] = hls.setSubtitleOption.mock.lastCall;
  expect([English.name, Spanish.name]).not.toContain(none.name);
  expect(hls.autoLevelCapping).toBe(1);
});

test('starts at the position and with the subtitles where hls.js does not work', async () => {
  jest.mocked(loadHls).mockResolvedValue({ isSupported: () => false } as typeof Hls);
  const subtitles = [{ language: 'es', url: 'https://streams.test/es.vtt' }];
  const chooseTracks = jest.fn(() => ({}));
  const stream = new BrowserStream({ ...request, startAt: 30, subtitles, chooseTracks }, listener);
  await Promise.resolve();
  await Promise.resolve();
  const { element } = stream;
  expect(element.src).toBe(request.url);
  element.dispatchEvent(new Event('loadedmetadata'));
  expect(element.currentTime).toBe(30);
  expect(element.querySelector('track')?.srclang).toBe('es');
});

test('keeps playing from the buffer while it retries loading', async () => {
  const { element, hls } = await open();
  buffer(element, 20);
  hls.emit('error', broken);
  expect(listener.onFailure).not.toHaveBeenCalled();
  jest.advanceTimersByTime(3000);
  expect(hls.startLoad).toHaveBeenCalledTimes(1);

  hls.emit('error', { ...broken, response: { code: 404 }, frag: { type: 'main', end: 44 } });
  buffer(element, 0);
  element.dispatchEvent(new Event('waiting'));
  expect(listener.onFailure).toHaveBeenCalledWith({
    status: 404,
    message: 'fragLoadError',
    resumeAt: 44,
  });
  expect(listener.onStateChange).not.toHaveBeenCalled();
});

test('skips a segment missing from every quality level, at the latest when the user seeks to it', async () => {
  const { element, hls, stream } = await open();
  const missing = { ...broken, fatal: false, response: { code: 404 }, frag: { end: 44 } };
  buffer(element, 20);
  hls.emit('error', { ...missing, errorAction: { nextAutoLevel: 1 } });
  expect(hls.stopLoad).not.toHaveBeenCalled();
  hls.emit('error', { ...missing, errorAction: {} });
  expect(hls.stopLoad).toHaveBeenCalledTimes(1);
  expect(listener.onFailure).not.toHaveBeenCalled();
  buffer(element, 0);
  stream.seek(42);
  expect(listener.onFailure).toHaveBeenCalledWith(expect.objectContaining({ resumeAt: 44 }));
});

test('reports no position behind a missing live segment before the first frame', async () => {
  const missing = { ...broken, response: { code: 404 }, frag: { end: 44 } };
  for (const resumeAt of [undefined, 44]) {
    const { element, hls } = await open({ isLive: true });
    if (resumeAt) element.dispatchEvent(new Event('loadeddata'));
    hls.emit('error', missing);
    expect(listener.onFailure).toHaveBeenLastCalledWith(expect.objectContaining({ resumeAt }));
  }
});

test('keeps playing when subtitles fail to load', async () => {
  const { hls } = await open();
  hls.emit('error', { ...broken, frag: { type: 'subtitle' } });
  expect(hls.subtitleTrack).toBe(-1);
  expect(hls.startLoad).toHaveBeenCalledTimes(1);
  expect(listener.onFailure).not.toHaveBeenCalled();
});

test('stays paused when paused before the first frame', async () => {
  const stream = new BrowserStream(request, listener);
  stream.pause();
  await Promise.resolve();
  await Promise.resolve();
  TestHls.latest.emit('parsed');
  expect(HTMLMediaElement.prototype.play).not.toHaveBeenCalled();
});

test('reports paused when the browser blocks autoplay', async () => {
  jest
    .mocked(HTMLMediaElement.prototype.play)
    .mockRejectedValue(Object.assign(new Error('touch first'), { name: 'NotAllowedError' }));
  await open();
  await jest.advanceTimersByTimeAsync(0);
  expect(listener.onStateChange).toHaveBeenCalledWith('paused');
});

test('cleans up on close and emits no more events', async () => {
  const { element, hls, stream } = await open();
  document.body.append(element);
  stream.close();
  expect(document.querySelector('video')).toBeNull();
  expect(hls.destroy).toHaveBeenCalled();
  element.dispatchEvent(new Event('playing'));
  expect(listener.onStateChange).not.toHaveBeenCalled();

  const { latest } = TestHls;
  new BrowserStream(request, listener).close();
  await jest.advanceTimersByTimeAsync(0);
  expect(TestHls.latest).toBe(latest);
});
