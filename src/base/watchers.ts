import { call, race, take, takeEvery, takeLatest } from 'redux-saga/effects';
import type { Action } from './createAction';
import { LoggerService } from './logging/LoggerService';
import { PURGES } from './purges';

/** Binds one action type to its effect handler; it waits for actions for as long as it runs. */
export type Watcher = () => Generator;

// biome-ignore lint/suspicious/noExplicitAny: each handler declares the payload that its own action carries.
export type Saga = (action: Required<Action<any>>) => Generator;

/** Handlers answer for their own failures; one that didn't must not take the other watchers down. */
function contain(type: string, handler: Saga): Saga {
  return function* (action) {
    try {
      yield* handler(action);
    } catch (payload) {
      LoggerService.logError({ message: `Effect handler failed: ${type}`, payload });
    }
  };
}

/** Every action of the type starts a run of its own; runs overlap. */
export function watchEvery(type: string, handler: Saga): Watcher {
  return function* () {
    yield takeEvery(type, contain(type, handler));
  };
}

/** A new action cancels the run before it: whatever that one was waiting for is dropped. */
export function watchLatest(type: string | string[], handler: Saga): Watcher {
  return function* () {
    yield takeLatest(type, contain(String(type), handler));
  };
}

/** Ends the runs of a watcher whenever one of the actions comes, and has it listen anew. */
export function restartOn(types: string[], watcher: Watcher): Watcher {
  return function* () {
    while (true) yield race([call(watcher), take(types)]);
  };
}

/**
 * For what tells of one user, such as what they may watch: when the store is purged, the requests
 * that are still under way were made for somebody else.
 */
export const cancelOnPurge = (watcher: Watcher): Watcher => restartOn(PURGES, watcher);
