import { createThrottle } from './createThrottle';

it('goes on while the system suspends timers', () => {
  jest.useFakeTimers();
  const handle = jest.fn();
  const throttle = createThrottle<string>(handle, 1000);
  throttle.push('first');
  throttle.push('too early');
  jest.setSystemTime(Date.now() + 1000);
  throttle.push('due');
  expect(handle.mock.calls).toEqual([['first'], ['due']]);
});
