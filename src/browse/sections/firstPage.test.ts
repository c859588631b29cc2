import { AppActions } from '#/base/state/app/actions';
import { ContentActions } from '#/content/actions';
import { contentReducer } from '#/content/reducer';
import { setupTestApp } from '#/testing/setupTestApp';
import { setupTestStore } from '#/testing/setupTestStore';
import { prefetchSagas, prefetchSection, takePrefetched } from './firstPage';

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
