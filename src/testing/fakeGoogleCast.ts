import { View } from 'react-native';
import type { MediaLoadRequest } from 'react-native-google-cast';

type Status = Record<string, unknown> | null;

const listeners = new Map<string, Set<(value: unknown) => void>>();

const listenTo = (event: string) => (listener: (value: unknown) => void) => {
  listeners.set(event, (listeners.get(event) ?? new Set()).add(listener));
  return { remove: () => listeners.get(event)?.delete(listener) };
};

function emit(event: string, value?: unknown): void {
  for (const listener of [...(listeners.get(event) ?? [])]) listener(value);
}

let status: Status = null;
let isConnected = false;

function update(change: Status): void {
  status = change && { ...status, ...change };
  emit('status', status);
}

const client = {
  loadMedia: jest.fn(async ({ autoplay, mediaInfo, startTime = 0 }: MediaLoadRequest) => {
    update({ playerState: 'idle', idleReason: 'interrupted' });
    update({
      mediaInfo: { ...mediaInfo, streamDuration: 1000 },
      playerState: autoplay ? 'playing' : 'paused',
      idleReason: null,
      streamPosition: startTime,
    });
  }),
  play: jest.fn(async () => update({ playerState: 'playing' })),
  pause: jest.fn(async () => update({ playerState: 'paused' })),
  seek: jest.fn(async ({ position }: { position: number }) => update({ streamPosition: position })),
  stop: jest.fn(async () => update({ playerState: 'idle', idleReason: 'cancelled' })),
  setActiveTrackIds: jest.fn(async (activeTrackIds: number[]) => update({ activeTrackIds })),
  requestStatus: async () => {},
  getMediaStatus: async () => status,
  onMediaStatusUpdated: listenTo('status'),
  onMediaProgressUpdated: listenTo('progress'),
};

function disconnect(): void {
  isConnected = false;
  emit('ending');
  emit('progress', 0);
  update(null);
  emit('ended');
}

const session = { client, getCastDevice: async () => ({ friendlyName: 'Living room' }) };

/** Test double for the Google Cast package. */
export const fakeCastModule = {
  __esModule: true,
  CastButton: View,
  CastContext: {
    getSessionManager: () => ({
      endCurrentSession: async () => disconnect(),
      getCurrentCastSession: async () => (isConnected ? session : null),
      onSessionStarted: listenTo('started'),
      onSessionResumed: listenTo('resumed'),
      onSessionEnding: listenTo('ending'),
      onSessionEnded: listenTo('ended'),
    }),
  },
};

/** The cast device behind `fakeCastModule`. */
export const fakeReceiver = {
  client,
  update,
  reset(initial: Status = null) {
    status = initial;
    isConnected = initial !== null;
  },
  disconnect,
  get isConnected() {
    return isConnected;
  },
  connect() {
    isConnected = true;
    emit('started', session);
  },
  resume() {
    isConnected = true;
    emit('resumed', session);
  },
  reach(position: number) {
    status = { ...status, streamPosition: position };
    emit('progress', position);
  },
};
