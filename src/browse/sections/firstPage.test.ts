import { AppActions } from '#/base/state/app/actions';
import { ContentActions } from '#/content/actions';
import { contentReducer } from '#/content/reducer';
import { setupTestApp } from '#/testing/setupTestApp';
import { setupTestStore } from '#/testing/setupTestStore';
import { prefetchSagas, prefetchSection, takePrefetched, waitForPrefetch } from './firstPage';

it.each([
  [{ type: 'other' }, true],
  [AppActions.purge(), false],
  [ContentActions.empty(), false],
])('after %j, a prefetch still counts: %s', async (action, isKept) => {
  const sagas = setupTestStore({ content: contentReducer }, prefetchSagas);
  setupTestApp();
  prefetchSection('home');
  await sagas.dispatch(action);
  expect(takePrefetched('home')).toBe(isKept);
});

it('waits for a prefetch until it settles, but no longer than the timeout', async () => {
  jest.useFakeTimers();
  const { store } = setupTestApp();
  const isOverAfter = async (wait: Promise<void>, time: number) => {
    const onEnd = jest.fn();
    void wait.then(onEnd);
    await jest.advanceTimersByTimeAsync(time);
    return onEnd.mock.calls.length > 0;
  };
  prefetchSection('home');
  const slow = waitForPrefetch(100);
  expect(await isOverAfter(slow, 99)).toBe(false);
  expect(await isOverAfter(slow, 1)).toBe(true);

  const quick = waitForPrefetch(100);
  store.dispatch(ContentActions.fetchContentSuccess({ section: 'home', buckets: [] }));
  expect(await isOverAfter(quick, 0)).toBe(true);
  jest.useRealTimers();
});
