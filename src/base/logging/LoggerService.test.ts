import AsyncStorage from '@react-native-async-storage/async-storage';
import type { ReportingOptions } from '#/platform/errorReporting/types';
import { keyValueStore } from '#/platform/keyValueStore';
import { isE2E } from '../environment';
import { StorageKeys } from '../StorageKeys';

jest.mock('../environment', () => ({
  ...jest.requireActual('../environment'),
  isE2E: jest.fn(() => false),
}));

const { errorReporting } = jest.requireMock('#/platform/errorReporting');

type Logger = typeof import('./LoggerService').LoggerService;

const hour = 3_600_000;
const token = `${btoa('{"alg":"none"}')}.${btoa('{"sub":"user-1"}')}.`;

function tokenOf(claims: object): string {
  return `e30.${btoa(JSON.stringify(claims))}.`;
}

/** Loads and initialises a fresh logger. */
async function start() {
  const modules: { service?: Logger; lateImports?: object } = {};
  jest.isolateModules(() => {
    modules.service = require('./LoggerService').LoggerService;
    modules.lateImports = require('../lateImports').lateImports;
  });
  const service = modules.service as Logger;
  await service.init();
  return {
    service,
    options: errorReporting.start.mock.lastCall?.[0] as ReportingOptions,
    setRealm: (settings: object) =>
      Object.assign(modules.lateImports ?? {}, { getRealmData: () => ({ settings }) }),
  };
}

beforeEach(async () => {
  jest.clearAllMocks();
  jest.useFakeTimers({ now: Date.UTC(2030, 0, 1), doNotFake: ['nextTick', 'setImmediate'] });
  await keyValueStore.remove(StorageKeys.ENABLE_QA);
  await keyValueStore.remove(StorageKeys.ENHANCED_LOGGING_TIMESTAMP);
});

afterEach(() => jest.useRealTimers());

test('uses the trace sample rate of the realm once it has loaded', async () => {
  const { options, setRealm } = await start();
  expect(options.sampleRate).toBe(0.1);
  expect(options.getTraceSampleRate()).toBe(0.1);
  setRealm({ sentrySamplingRate: '0.25' });
  expect(options.getTraceSampleRate()).toBe(0.25);
  setRealm({});
  expect(options.getTraceSampleRate()).toBe(0.25);
});

test('enhanced logging sends all errors of this launch, and all traces until it expires', async () => {
  await keyValueStore.set(StorageKeys.ENHANCED_LOGGING_TIMESTAMP, String(Date.now() + hour));
  const { options } = await start();
  expect([options.sampleRate, options.getTraceSampleRate()]).toEqual([1, 1]);
  jest.advanceTimersByTime(hour);
  expect(options.getTraceSampleRate()).toBe(0.1);
});

test('reports everything in QA mode and nothing in e2e builds', async () => {
  await keyValueStore.set(StorageKeys.ENABLE_QA, 'true');
  expect((await start()).options.getTraceSampleRate()).toBe(1);
  errorReporting.start.mockClear();
  jest.mocked(isE2E).mockReturnValueOnce(true);
  await start();
  expect(errorReporting.start).not.toHaveBeenCalled();
});

test('starts when storage is unreadable and does not throw when error reporting fails to start', async () => {
  jest.spyOn(AsyncStorage, 'getItem').mockRejectedValueOnce(new Error('locked'));
  expect((await start()).options.sampleRate).toBe(0.1);
  errorReporting.start.mockRejectedValueOnce(new Error('Not loaded'));
  await expect(start()).resolves.toBeDefined();
});

test('redacts tokens, passwords and PINs from reports', async () => {
  const { options, service } = await start();
  const payload = {
    url: `https://api.example/?t=${token}`,
    parsedData: { refreshToken: 'r1', user: [{ password: 'p1', pin: '1234' }] },
    preferences: { parentalPin: '5678', pluginAccessTokens: '{"club":"t1"}' },
    messages: [`bad token ${token}`],
    message: 'Unable to open URL: vantor://login/gigya/club?code=c0de&type=login#id_token=t2',
  };
  service.logError({ message: 'App:start', payload });
  service.addBreadcrumb({ data: payload });
  const page = `https://a.example/login?type=login#access_token=t2`;
  const caught = { ...thrown(payload.message, false), request: { url: page } };
  const trace = {
    contexts: { trace: { data: { 'http.url': page } } },
    spans: [{ description: `GET ${payload.url}`, data: { 'http.query': '?type=login&code=c0de' } }],
  };
  const sent = JSON.stringify([
    options.filterTrace(trace),
    errorReporting.capture.mock.calls,
    options.filterBreadcrumb(errorReporting.addBreadcrumb.mock.lastCall[0]),
    options.filterBreadcrumb({ category: 'navigation', message: page }),
    options.filterEvent(caught, undefined),
  ]);
  expect(sent).toContain('bad token [token]');
  expect(sent).toContain('type=login');
  expect(sent).not.toMatch(/eyJ|r1|p1|1234|5678|t1|t2|c0de/);
});

test('keeps zeros and booleans in breadcrumbs and drops empty values', async () => {
  const { service } = await start();
  service.addBreadcrumb({ message: 'a', data: { percent: 0, hasToken: false, title: '' } });
  expect(errorReporting.addBreadcrumb).toHaveBeenCalledWith({
    message: 'a',
    data: { percent: 0, hasToken: false },
  });
});

test('sets session tags from the token claims and leaves them unchanged for a malformed token', async () => {
  const { service } = await start();
  errorReporting.setTags.mockClear();
  const expired = tokenOf({ sub: 'user-1', gue: true, exp: Date.now() / 1000 - 30 });
  service.setTokenTags({ authorisationToken: expired, refreshToken: tokenOf({ apr: 'ID' }) });
  expect(errorReporting.setTags).toHaveBeenCalledWith({
    'norv.token.auth.sub': 'user-1',
    'norv.token.auth.gue': true,
    'norv.token.auth.expiresInSec': -30,
    'norv.token.auth.expired': true,
    'norv.token.refresh.apr': 'ID',
  });

  errorReporting.setTags.mockClear();
  service.setTokenTags({ authorisationToken: 'broken' });
  expect(errorReporting.setTags).not.toHaveBeenCalled();
  expect(errorReporting.addBreadcrumb).toHaveBeenCalledWith(
    expect.objectContaining({ message: 'Failed to set token tags' }),
  );
});

test('adds the screen name to navigation errors', async () => {
  const { options } = await start();
  const message = 'JSError:NavigationWrapper:timeout:';
  const named = options.filterEvent({ message, tags: { 'routing.route.name': 'home' } }, undefined);
  expect(named).toMatchObject({
    message: 'JSError:NavigationWrapper[home]:timeout:',
    transaction: 'JSError:NavigationWrapper[home]:timeout:',
  });
  expect(options.filterEvent({ message }, undefined)).toMatchObject({ message });
});

function thrown(value: string, handled: boolean) {
  return { message: 'App:start', exception: { values: [{ value, mechanism: { handled } }] } };
}

test.each([
  ['handled, offline', thrown('TypeError: network request FAILED', true), false],
  ['unhandled, offline', thrown('Network request failed', false), true],
  ['by its message', { message: 'HttpError: Realm not found' }, false],
  ['anything else', thrown('x is undefined', true), true],
])('%s: the report is sent: %s', async (_name, event, isSent) => {
  const { options } = await start();
  expect(options.filterEvent(event, undefined) !== null).toBe(isSent);
  const spam = expect.objectContaining({ category: 'spam' });
  expect(errorReporting.addBreadcrumb.mock.calls).toEqual(isSent ? [] : [[spam]]);
});

test.each([
  [{ category: 'console' }, false],
  [{ category: 'http', data: { url: 'https://a.example/logo.png' } }, false],
  [{ category: 'http', data: { url: 'https://a.example/menu' } }, true],
  [{ category: 'auth' }, true],
])('keeps the breadcrumb %p: %s', async (breadcrumb, isKept) => {
  const { options } = await start();
  expect(options.filterBreadcrumb(breadcrumb)).toEqual(isKept ? breadcrumb : null);
});
