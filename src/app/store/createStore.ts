import { applyMiddleware, compose, legacy_createStore, type StoreEnhancer } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { thunk } from 'redux-thunk';
import { LoggerService } from '#/base/logging/LoggerService';
import type { AppStore } from '#/base/store';
import { composeWithTool } from '#/platform/developerTools';
import { createPersistence } from './persistence';
import { rootReducer } from './rootReducer';
import root from './rootSaga';

export interface CreatedStore {
  store: AppStore;
  /** Ends when the slices that the device keeps are back; whatever reads them waits for it. */
  restored: Promise<void>;
}

/**
 * Puts the store together. Thunks stand outermost, so what they dispatch takes the whole way again;
 * effect handlers come last and see the state that their action made.
 */
export function createStore(): CreatedStore {
  const effects = createSagaMiddleware({
    onError: payload => void LoggerService.logError({ message: 'Store:effects', payload }),
  });
  const persistence = createPersistence();
  const enhancer = (composeWithTool ?? compose)(
    applyMiddleware(thunk),
    persistence.enhancer,
    applyMiddleware(effects),
  ) as StoreEnhancer;
  const store = legacy_createStore(rootReducer, enhancer) as AppStore;
  effects.run(root);
  return { store, restored: persistence.restore() };
}
