import NetInfo from '@react-native-community/netinfo';
import { Platform } from 'react-native';
import { transport } from '#/platform/transport';
import { flushPromises } from '#/testing/flushPromises';
import { reachability } from './index';

jest.mock('@react-native-community/netinfo', () =>
  jest.requireActual('@react-native-community/netinfo'),
);
// An iPhone's native module doesn't report reachability: the package's JavaScript requests a page.
jest.mock('@react-native-community/netinfo/lib/commonjs/internal/nativeModule', () => ({
  __esModule: true,
  default: {
    configure() {},
    addListener() {},
    removeListeners() {},
    getCurrentState: async () => ({ type: 'wifi', isConnected: true, details: null }),
  },
}));
jest.mock('#/platform/transport', () => ({ transport: jest.fn() }));

const unreachable = { type: 'wifi', isConnected: true, isInternetReachable: false, details: null };

beforeEach(() => jest.useFakeTimers({ doNotFake: ['setImmediate'] }));
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('believes the system that the connection is lost only while the backend is silent', async () => {
  const respond = jest.mocked(transport).mockRejectedValue(new TypeError('Network failed'));
  const addListener = jest.spyOn(NetInfo, 'addEventListener').mockReturnValue(() => {});
  const states: unknown[] = [];
  const subscription = reachability.addListener(state => states.push(state.isInternetReachable));
  const notify = addListener.mock.lastCall?.[0];
  notify?.(unreachable as never);
  for (let check = 0; check < 3; check += 1) {
    await flushPromises();
    jest.advanceTimersByTime(5000);
  }
  expect(states).toEqual([false]);

  await flushPromises();
  respond.mockResolvedValue({ status: 404 } as never);
  jest.advanceTimersByTime(5000);
  await flushPromises();
  expect(states).toEqual([false, true]);
  jest.spyOn(NetInfo, 'fetch').mockResolvedValue(unreachable as never);
  await expect(reachability.fetch()).resolves.toMatchObject({ isInternetReachable: true });

  respond.mockClear();
  notify?.({ ...unreachable, isInternetReachable: true } as never);
  notify?.({ ...unreachable, isConnected: false } as never);
  expect(states).toEqual([false, true, true, false]);
  subscription.remove();
  expect([respond.mock.calls.length, jest.getTimerCount()]).toEqual([0, 0]);
});

it.each([
  [{ system: true, backend: false }, true],
  [{ system: false, backend: true }, true],
  [{ system: false, backend: false }, false],
])('with %j an iPhone ends up with isInternetReachable %s', async (responds, expected) => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const respond = (url: unknown) =>
    responds[String(url).includes('google') ? 'system' : 'backend']
      ? Promise.resolve({ status: 204 } as never)
      : new Promise<never>((_, reject) => setTimeout(reject, 5000, new Error('silent')));
  jest.spyOn(globalThis, 'fetch').mockImplementation(respond);
  jest.mocked(transport).mockImplementation(respond);

  let latest: unknown;
  const subscription = reachability.addListener(state => {
    latest = state.isInternetReachable;
  });
  void NetInfo.refresh();
  await jest.advanceTimersByTimeAsync(120_000);
  expect(latest).toBe(expected);
  subscription.remove();
});
