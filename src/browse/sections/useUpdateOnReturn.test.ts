import { act, renderHook } from '@testing-library/react-native';
import { appState, type DeviceAppState } from '#/platform/appState';
import { navigation } from '#/platform/navigation';
import type { ComponentListener } from '#/platform/navigation/types';
import { useUpdateOnReturn } from './useUpdateOnReturn';

const MINUTE = 60_000;
const subscription = { remove() {} };

function open() {
  const changeState = jest.spyOn(appState, 'addListener').mockReturnValue(subscription);
  const bind = jest.spyOn(navigation, 'bindComponent').mockReturnValue(subscription);
  const update = jest.fn((onSuccess: () => void) => onSuccess());
  const { rerender } = renderHook(useUpdateOnReturn, {
    initialProps: { componentId: 'home', isOffline: false, update },
  });
  const listener = bind.mock.lastCall?.[1] as ComponentListener;
  return {
    update,
    settle: () => act(() => jest.advanceTimersByTime(2000)),
    setOffline: (isOffline: boolean) => rerender({ componentId: 'home', isOffline, update }),
    cover: () => act(() => listener.componentDidDisappear?.({} as never)),
    uncover: () => act(() => listener.componentDidAppear?.({} as never)),
    /** The time passes without any timers, as on a phone that sleeps. */
    leave(minutes: number, ...states: DeviceAppState[]) {
      act(() => {
        for (const state of states) changeState.mock.lastCall?.[0](state);
        jest.setSystemTime(Date.now() + minutes * MINUTE);
        changeState.mock.lastCall?.[0]('active');
      });
    },
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it.each<[number, DeviceAppState[], number]>([
  [31, ['inactive', 'background'], 1],
  [29, ['inactive', 'background'], 0],
  [31, ['inactive'], 0],
])('after %s minutes as %j updates %s times', (minutes, states, count) => {
  const { leave, settle, update } = open();
  leave(minutes, ...states);
  settle();
  leave(1, 'background');
  settle();
  expect(update).toHaveBeenCalledTimes(count);
});

it('waits until the screen is in sight and online', () => {
  const { cover, leave, setOffline, settle, uncover, update } = open();
  cover();
  leave(60, 'background');
  setOffline(true);
  settle();
  uncover();
  settle();
  expect(update).not.toHaveBeenCalled();
  setOffline(false);
  settle();
  expect(update).toHaveBeenCalledTimes(1);
});

it('repeats a failed update after the next absence, however short', () => {
  const { leave, settle, update } = open();
  update.mockImplementationOnce(() => {});
  leave(60, 'background');
  settle();
  leave(1, 'background');
  settle();
  leave(1, 'background');
  settle();
  expect(update).toHaveBeenCalledTimes(2);
});
