import { applyMiddleware, combineReducers, legacy_createStore, type Reducer } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { all, call } from 'redux-saga/effects';
import type { AppAction, RootState } from '#/base/store';
import type { Watcher } from '#/base/watchers';
import { DependencyManager } from '#/realm/DependencyManager';
import { flushPromises } from './flushPromises';

type Slices = { [Slice in keyof RootState]?: Reducer<RootState[Slice], AppAction> };

/** Test store with the given slices and sagas, and a mocked HTTP service. */
export function setupTestStore(slices: Slices, watchers: Watcher[]) {
  const http = { get: jest.fn(), post: jest.fn(), put: jest.fn() };
  DependencyManager.instance = {
    httpService: { baseUrl: 'https://service.example/api/v2', ...http },
    realmService: {},
  } as unknown as DependencyManager;

  const sagas = createSagaMiddleware();
  const store = legacy_createStore(
    combineReducers(slices as Record<string, Reducer<unknown, AppAction>>),
    applyMiddleware(sagas),
  );
  sagas.run(function* () {
    yield all(watchers.map(watcher => call(watcher)));
  });

  return {
    ...http,
    getState: () => store.getState() as unknown as RootState,
    /** Dispatches, then flushes pending promises. */
    async dispatch(action: AppAction) {
      store.dispatch(action);
      await flushPromises();
    },
  };
}
