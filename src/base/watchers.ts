import { call, race, take, takeEvery, takeLatest } from 'redux-saga/effects';
import type { Action } from './createAction';
import { LoggerService } from './logging/LoggerService';
import { PURGES } from './purges';

/** A watcher saga, which binds an action type to its worker saga. */
export type Watcher = () => Generator;

// biome-ignore lint/suspicious/noExplicitAny: each saga declares its own payload type.
export type Saga = (action: Required<Action<any>>) => Generator;

/** A saga's parameter, typed by the action creator that triggers it. */
export type SagaAction<Creator extends (...args: never[]) => Action> = Pick<
  ReturnType<Creator>,
  'payload'
>;

/** Sagas handle their own errors; an uncaught one must not stop the other watchers. */
function contain(type: string, handler: Saga): Saga {
  return function* (action) {
    try {
      yield* handler(action);
    } catch (payload) {
      LoggerService.logError({ message: `Saga failed: ${type}`, payload });
    }
  };
}

/** Runs the saga for every action of the type, concurrently. */
export function watchEvery(type: string, handler: Saga): Watcher {
  return function* () {
    yield takeEvery(type, contain(type, handler));
  };
}

/** Runs the saga for the latest action and cancels the previous run. */
export function watchLatest(type: string | string[], handler: Saga): Watcher {
  return function* () {
    yield takeLatest(type, contain(String(type), handler));
  };
}

/** Cancels a watcher's running sagas and restarts it whenever one of the actions is dispatched. */
export function restartOn(types: string[], watcher: Watcher): Watcher {
  return function* () {
    while (true) yield race([call(watcher), take(types)]);
  };
}

/**
 * For user-specific data such as entitlements: cancels in-flight requests on a purge, because they
 * were made for the previous user.
 */
export const cancelOnPurge = (watcher: Watcher): Watcher => restartOn(PURGES, watcher);
