/*
 * Checks which commands reach the host while another is in flight, and what is replayed
 * afterwards. The platform module is mocked with commands that never settle, so a lock ends only
 * when a test reports completion, makes a command fail, or lets the timeout pass. Each test gets
 * its own wrapper from open(), along with functions that simulate the host's completion event and
 * the Android back button.
 */
import { LoggerService } from '#/base/logging/LoggerService';
import { backPress } from '#/platform/backPress';
import { navigation } from '#/platform/navigation';
import type { CommandName } from '#/platform/navigation/types';
import { NavigationWrapperClass } from './NavigationWrapper';

jest.mock('#/platform/navigation', () => {
  // A promise that never settles keeps the failure path out of play unless a test rejects a
  // command itself.
  const command = () => jest.fn(() => new Promise(() => {}));
  return {
    navigation: {
      onCommandCompleted: jest.fn(),
      push: command(),
      pop: command(),
      showOverlay: command(),
      showModal: command(),
      mergeOptions: command(),
    },
  };
});

const host = navigation as jest.Mocked<typeof navigation>;
const logged = jest.spyOn(LoggerService, 'logError').mockReturnValue();
const screen = (name: string) => ({ name });
const buttons = { topBar: { rightButtons: [] } };

/**
 * The constructor registers its callbacks with the host and backPress, so the last recorded calls
 * belong to the wrapper just created.
 */
function open() {
  const listen = jest.spyOn(backPress, 'addListener');
  const wrapper = new NavigationWrapperClass();
  const [complete] = host.onCommandCompleted.mock.lastCall ?? [];
  const [pressBack] = listen.mock.lastCall ?? [];
  return {
    wrapper,
    pressBack: () => pressBack?.(),
    /** The lock is released on the next timer tick. */
    complete(command: CommandName) {
      complete?.(command);
      jest.advanceTimersByTime(0);
    },
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  // Clears the recorded calls but keeps the mock implementations, so commands still return pending
  // promises and logging stays silent.
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

it('drops a second command of the same type until the first completes', () => {
  const { wrapper, complete } = open();
  wrapper.push('home', screen('news'));
  wrapper.push('home', screen('live'));
  // The locks are separate for each command type, so the overlay goes through while the push is
  // still in flight.
  wrapper.showOverlay(screen('toast'));
  expect(host.push).toHaveBeenCalledTimes(1);
  expect(host.showOverlay).toHaveBeenCalledTimes(1);

  complete('push');
  wrapper.push('news', screen('live'));
  wrapper.showOverlay(screen('toast'));
  expect(host.push).toHaveBeenLastCalledWith('news', screen('live'));
  // Completing the push doesn't release the overlay's lock; that takes the overlay's own
  // completion or the 2000 ms timeout.
  expect(host.showOverlay).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(2000);
  wrapper.showOverlay(screen('toast'));
  expect(host.showOverlay).toHaveBeenCalledTimes(2);
});

it('releases the lock immediately when a command fails', async () => {
  const { wrapper } = open();
  host.showModal.mockRejectedValueOnce(new Error('unknown screen'));
  wrapper.showModal({ children: [] });
  // Advances no time, but lets the rejected promise reach the handler that releases the lock.
  await jest.advanceTimersByTimeAsync(0);
  wrapper.showModal({ children: [] });
  expect(host.showModal).toHaveBeenCalledTimes(2);
  expect(logged).toHaveBeenCalledWith(expect.objectContaining({ message: 'NavigationWrapper' }));
});

it('pops once after a push if back was pressed during the transition', () => {
  const { wrapper, complete, pressBack } = open();
  // With no push in flight, the press isn't held back.
  expect(pressBack()).toBe(false);
  wrapper.push('home', screen('news'));
  wrapper.mergeOptions('news', buttons);
  // Options without top bar buttons aren't deferred and reach the host during the push.
  wrapper.mergeOptions('home', { sideMenu: {} });
  expect(pressBack()).toBe(true);
  expect(host.pop).not.toHaveBeenCalled();

  complete('push');
  // The back press carries no component id, so the parent of the push is popped.
  expect(host.pop).toHaveBeenCalledWith('home', undefined);
  expect(wrapper.backwardsNavigation).toBe(true);
  // The held buttons for 'news' are dropped, because the pop takes precedence over them.
  expect(host.mergeOptions.mock.calls).toEqual([['home', { sideMenu: {} }]]);
});

it('replays the last deferred pop or, if there is none, the top bar buttons', () => {
  const { wrapper, complete } = open();
  wrapper.push('home', screen('news'));
  wrapper.pop('home');
  // Replaces the pop held for 'home'; just one pop is replayed.
  wrapper.pop('news');
  complete('push');
  expect(host.pop.mock.calls).toEqual([['news', undefined]]);

  wrapper.push('home', screen('news'));
  wrapper.mergeOptions('news', buttons);
  expect(host.mergeOptions).not.toHaveBeenCalled();
  // The host never reports the push as completed.
  jest.advanceTimersByTime(2000);
  expect(host.mergeOptions).toHaveBeenCalledWith('news', buttons);
  // The single entry comes from the timeout of the second push. The first push completed, which
  // cancelled its timer.
  expect(logged).toHaveBeenCalledTimes(1);
});
