import { createVideoPlayer } from 'expo-video';
import { PhoneStream } from './PhoneStream';
import type { StreamListener, StreamRequest } from './types';

jest.mock('expo-video', () => ({ createVideoPlayer: jest.fn() }));

const remove = jest.fn();
const listener = {
  ...{ onReady: jest.fn(), onStateChange: jest.fn(), onTimeChange: jest.fn() },
  ...{ onSeeked: jest.fn(), onTracksChange: jest.fn(), onFailure: jest.fn() },
} as unknown as jest.Mocked<StreamListener>;

function open(change: Partial<StreamRequest>, facts: object) {
  const handlers = new Map<string, (event: object) => void>();
  const player = {
    ...{ playing: false, currentTime: 0, duration: 100, play: jest.fn(), release: jest.fn() },
    ...{ currentLiveTimestamp: null, currentOffsetFromLive: null },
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
  const tell = (name: string, event: object = {}) => handlers.get(name)?.(event);
  return { player, stream, tell };
}

beforeEach(() => jest.clearAllMocks());

test('starts at the requested position, and reports neither a stall nor the end as a pause', () => {
  const { player, tell } = open({ startAt: 30 }, { status: 'readyToPlay' });
  tell('statusChange', { status: 'readyToPlay' });
  expect(player.currentTime).toBe(30);
  expect(listener.onReady).toHaveBeenCalledTimes(1);
  tell('playingChange', { isPlaying: false });
  Object.assign(player, { status: 'loading' });
  tell('playingChange', { isPlaying: false });
  tell('playToEnd');
  tell('playingChange', { isPlaying: false });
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
  const { player, stream, tell } = open({ isLive: true }, live);
  tell('statusChange', { status: 'readyToPlay' });
  player.currentLiveTimestamp = (now + 6000) as never;
  tell('timeUpdate');
  expect(listener.onTimeChange).toHaveBeenLastCalledWith({
    position: 66,
    start: 6,
    end: 76,
    date: now / 1000 + 6,
  });
  stream.seek(36);
  expect(player.currentTime).toBe(30);
  tell('timeUpdate');
  expect(listener.onSeeked).toHaveBeenCalledTimes(1);
});

test('releases the native player on close', () => {
  const { player, stream } = open({}, {});
  stream.close();
  expect(remove).toHaveBeenCalledTimes(8);
  expect(player.release).toHaveBeenCalledTimes(1);
});
