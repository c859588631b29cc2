import type * as FirstScreen from './firstScreen';

jest.useFakeTimers();

const load = () => jest.requireActual<typeof FirstScreen>('./firstScreen');

beforeEach(() => jest.resetModules());

it('resolves once the first screen is reported', async () => {
  const { afterFirstScreen, reportFirstScreen } = load();
  const listener = jest.fn();
  void afterFirstScreen().then(listener);
  await jest.advanceTimersByTimeAsync(1500);
  expect(listener).not.toHaveBeenCalled();
  void reportFirstScreen();
  await jest.advanceTimersByTimeAsync(100);
  expect(listener).toHaveBeenCalled();
});

it('resolves although no screen appears, so that a start-up that hangs is reported', async () => {
  const listener = jest.fn();
  void load().afterFirstScreen().then(listener);
  await jest.advanceTimersByTimeAsync(4500);
  expect(listener).toHaveBeenCalled();
});
