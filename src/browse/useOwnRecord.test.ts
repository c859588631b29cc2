import { act, renderHook } from '@testing-library/react-native';
import { navigation } from '#/platform/navigation';
import { useOwnRecord } from './useOwnRecord';

const bind = jest.spyOn(navigation, 'bindComponent');

function open(request: string) {
  const fetch = jest.fn();
  const { rerender, result } = renderHook(
    (stored?: string) =>
      useOwnRecord({ componentId: request, name: 'fighter', request, stored, fetch }),
    { initialProps: undefined },
  );
  const listener = bind.mock.lastCall?.[1];
  return {
    fetch,
    /** The store's record, which all screens see. */
    receive: rerender as (stored?: string) => void,
    getRecord: () => result.current[0],
    load: () => act(() => result.current[1]()),
    reappear: () => act(() => listener?.componentDidAppear?.({} as never)),
  };
}

it("keeps its record under another screen's, and fetches it again as it reappears", () => {
  const lower = open('Ann');
  lower.load();
  lower.receive('Ann, 9 wins');
  const upper = open('Bea');
  upper.load();
  for (const screen of [lower, upper]) screen.receive('Bea, 5 wins');
  expect([lower.getRecord(), upper.getRecord()]).toEqual(['Ann, 9 wins', 'Bea, 5 wins']);

  upper.reappear();
  expect(upper.fetch).toHaveBeenCalledTimes(1);
  lower.reappear();
  expect(lower.fetch).toHaveBeenCalledTimes(2);
  lower.receive(undefined);
  expect(lower.getRecord()).toBe('Ann, 9 wins');
  lower.receive('Ann, 10 wins');
  expect(lower.getRecord()).toBe('Ann, 10 wins');
});
