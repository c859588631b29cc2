import { applyMiddleware, compose, legacy_createStore, type StoreEnhancer } from 'redux';
import createSagaMiddleware, { type SagaMonitor } from 'redux-saga';
import { thunk } from 'redux-thunk';
import { isJSError, isUserChanged } from '#/base/logging/errors';
import { LoggerService } from '#/base/logging/LoggerService';
import type { AppStore } from '#/base/store';
import { composeWithDevTools } from '#/platform/developerTools';
import { createPersistence } from './persistence';
import { rootReducer } from './rootReducer';
import root from './rootSaga';

export interface CreatedStore {
  store: AppStore;
  /** Resolves when the persisted slices are restored. Await it before reading them. */
  restored: Promise<void>;
  /** Ends the sagas and the persistence. The app's own store lives as long as the process. */
  dispose(): void;
}

/**
 * Logs the JavaScript errors that a saga's effects throw. Most sagas catch them like a failed request,
 * so a fault in our code would only show as an error state with Retry.
 */
function createErrorMonitor(): SagaMonitor {
  // Every saga on the error's way up rejects with it again.
  const logged = new WeakSet<object>();
  return {
    effectRejected(_effectId, error) {
      if (!isJSError(error) || isUserChanged(error) || logged.has(error)) return;
      logged.add(error);
      LoggerService.logError({ message: 'Saga', payload: error });
    },
  };
}

/**
 * Creates the store. Thunks are outermost, so their actions pass through the whole chain; sagas
 * come last and see the state after their action.
 */
export function createStore(): CreatedStore {
  const effects = createSagaMiddleware({
    sagaMonitor: createErrorMonitor(),
    onError: payload => void LoggerService.logError({ message: 'Store:effects', payload }),
  });
  const persistence = createPersistence();
  const enhancer = (composeWithDevTools ?? compose)(
    applyMiddleware(thunk),
    persistence.enhancer,
    applyMiddleware(effects),
  ) as StoreEnhancer;
  const store = legacy_createStore(rootReducer, enhancer) as AppStore;
  const sagas = effects.run(root);
  const dispose = () => {
    sagas.cancel();
    persistence.stop();
  };
  return { store, restored: persistence.restore(), dispose };
}
