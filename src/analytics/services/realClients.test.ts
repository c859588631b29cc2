/*
 * Runs the real Amplitude and Mixpanel clients against the mock server's analytics routes, called
 * in-process through a replaced fetch. Each launch loads fresh modules, while the mocked storage
 * and the received events live out here and outlast it. Fake time drives the uploads, so a test
 * tracks events, advances the clock and then looks at what arrived.
 */
import { builtInRealm } from '#/realm/documents/builtInRealm';
import {
  type AnalyticsEvent,
  createAnalyticsRoutes,
} from '../../../mock-server/analytics/analyticsRoutes';
import type { Backend } from '../../../mock-server/Backend';
import { analytics as preset } from '../../../mock-server/presets/analytics';

/**
 * Jest lets a hoisted mock factory use this outer variable because its name starts with "mock".
 */
const mockStorage = require('@react-native-async-storage/async-storage/jest/async-storage-mock');
jest.mock('@react-native-async-storage/async-storage', () => mockStorage);
jest.mock('react-native-get-random-values', () => ({}));
jest.mock('#/platform/settings', () => ({
  settings: require('../../../settings/settings').readSettings(
    require('../../../mock-server/presets/analytics').analytics.build,
  ),
}));

// With a cold cache, the first launch compiles both SDKs.
jest.setTimeout(120_000);

/**
 * The routes hold on to this very array, so it must be emptied in place and never replaced.
 */
const received: AnalyticsEvent[] = [];
const routes = createAnalyticsRoutes({ analytics: received, now: Date.now } as Backend);
const request = jest.fn(async (url: string, init: RequestInit) =>
  routes.request(url.replace('/analytics', ''), init),
);

/** Starts the app's analytics as a new process would; only the storage remains. */
async function launch(isAllowed: boolean) {
  // Timers left by the previous launch would otherwise go on uploading, as a process that has
  // ended can't.
  jest.clearAllTimers();
  jest.resetModules();
  const {
    setupTestAnalytics,
  }: typeof import('#/testing/setupTestAnalytics') = require('#/testing/setupTestAnalytics');
  // Required here because a top-level import would keep the modules from before the reset.
  const { AnalyticsManager }: typeof import('../AnalyticsManager') = require('../AnalyticsManager');
  const { logged } = setupTestAnalytics({
    features: { enableAmplitude: true, enableMixpanel: true },
    realm: preset.document?.(builtInRealm, { origin: '', realm: 'qor.vantor' }),
  });
  globalThis.fetch = request as typeof fetch;
  await require('../DynamicModules').DynamicModules.init();
  // A guest is set before init and replaced after it, so events must carry the later user,
  // "user-1".
  AnalyticsManager.setUser({ sub: 'guest-1', gue: true });
  await AnalyticsManager.init(isAllowed);
  AnalyticsManager.setUser({ sub: 'user-1' });
  return { AnalyticsManager, logged };
}

/** Lets both clients upload, and returns what arrived. */
async function upload() {
  await jest.advanceTimersByTimeAsync(25_000);
  return received.splice(0);
}

/**
 * Drops the events that the clients send of their own accord, and sorts the rest because the order
 * in which the two clients upload doesn't matter.
 */
const summarize = (events: AnalyticsEvent[]) =>
  events
    .filter(({ name }) => String(name).startsWith('video.'))
    .map(({ name, service, userId }) => `${service} ${name} ${userId}`)
    .sort();

beforeEach(async () => {
  // The functions left real let promise chains move on while the clock stands still.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  await mockStorage.clear();
});
afterEach(() => jest.useRealTimers());

it('sends events under the current user, and keeps the super properties after a sign-out', async () => {
  const { AnalyticsManager, logged } = await launch(true);
  AnalyticsManager.track('video.start');
  expect(summarize(await upload())).toEqual([
    'amplitude video.start user-1',
    'mixpanel video.start user-1',
  ]);

  AnalyticsManager.unsetUser();
  AnalyticsManager.track('video.end');
  const events = await upload();
  expect(summarize(events)).toEqual(['amplitude video.end undefined', 'mixpanel video.end null']);
  const getRaw = (name: string) => events.find(({ service }) => service === name)?.raw;
  expect(getRaw('mixpanel')).toMatchObject({
    properties: { device: 'mobile', realm: 'qor.vantor' },
  });
  expect(getRaw('amplitude')).toMatchObject({ platform: 'Android', device_model: 'Lumen 5' });
  expect(logged).not.toHaveBeenCalled();
});

it('sends nothing after a withdrawal, not even waiting events, until the next consent', async () => {
  const { AnalyticsManager } = await launch(true);
  // Sends off the start-up events, so that any later request can only come from the events below.
  await upload();
  request.mockClear();
  AnalyticsManager.track('video.waiting');
  // Time enough for the clients to take the event in, but not to upload it.
  await jest.advanceTimersByTimeAsync(100);
  await AnalyticsManager.init(false);
  AnalyticsManager.track('video.refused');
  await upload();
  expect(request).not.toHaveBeenCalled();

  // Only the new event may arrive: neither "video.waiting" nor "video.refused" is sent late.
  await AnalyticsManager.init(true);
  AnalyticsManager.track('video.start');
  expect(summarize(await upload())).toEqual([
    'amplitude video.start user-1',
    'mixpanel video.start user-1',
  ]);
});

it('sends nothing after a restart without consent', async () => {
  (await launch(true)).AnalyticsManager.track('video.waiting');
  await jest.advanceTimersByTimeAsync(100);
  // Forgets the first launch's requests; only those of the second count.
  request.mockClear();
  (await launch(false)).AnalyticsManager.track('video.refused');
  await upload();
  expect(request).not.toHaveBeenCalled();
});
