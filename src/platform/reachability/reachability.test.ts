import NetInfo from '@react-native-community/netinfo';
import { transport } from '#/platform/transport';
import { flushPromises } from '#/testing/flushPromises';
import { reachability } from './index';

jest.mock('@react-native-community/netinfo', () => ({
  __esModule: true,
  default: { configure: jest.fn(), addEventListener: jest.fn(() => jest.fn()), fetch: jest.fn() },
}));
jest.mock('#/platform/transport', () => ({ transport: jest.fn() }));

const unreachable = { type: 'wifi', isConnected: true, isInternetReachable: false, details: null };

it("takes Android's word for a missing connection only while the backend doesn't respond", async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  const respond = jest.mocked(transport).mockRejectedValue(new TypeError('Network failed'));
  const states: unknown[] = [];
  const subscription = reachability.addListener(state => states.push(state.isInternetReachable));
  const notify = jest.mocked(NetInfo.addEventListener).mock.lastCall?.[0];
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
  jest.mocked(NetInfo.fetch).mockResolvedValue(unreachable as never);
  await expect(reachability.fetch()).resolves.toMatchObject({ isInternetReachable: true });

  respond.mockClear();
  notify?.({ ...unreachable, isInternetReachable: true } as never);
  notify?.({ ...unreachable, isConnected: false } as never);
  expect(states).toEqual([false, true, true, false]);
  subscription.remove();
  expect([respond.mock.calls.length, jest.getTimerCount()]).toEqual([0, 0]);
  jest.useRealTimers();
});
