import type { Reducer, StoreEnhancer } from 'redux';
import { type Action, createAction } from '#/base/createAction';
import { LoggerService } from '#/base/logging/LoggerService';
import type { AppStore } from '#/base/store';
import { restoreMenuState } from '#/flows/menu/reducer';
import { resetServicesFetchState } from '#/labels/language/reducer';
import { getType } from '#/lib/getType';
import { isRecord } from '#/lib/isRecord';
import { appState, type DeviceAppState } from '#/platform/appState';
import type { AccountState } from '#/profiles/account/types';
import type { RootState } from './rootReducer';
import { readSlices, SAVED_SLICES, type SavedState, writeSlice } from './savedSlices';

const RESTORE = '[Store] RESTORE';
const WRITE_DELAY = 1000;

/**
 * Merges saved state over the current state, so that fields added in a newer version keep their
 * defaults. So do fields saved with another type, which would fail wherever they are read.
 */
function mergeSavedState(current: unknown, saved: unknown, depth: number): unknown {
  const hasDefault = current !== undefined && current !== null;
  if (hasDefault && getType(saved) !== getType(current)) return current;
  if (depth === 0 || !isRecord(current) || !isRecord(saved)) return saved;
  const merged = { ...current };
  for (const [name, value] of Object.entries(saved)) {
    merged[name] = mergeSavedState(current[name], value, depth - 1);
  }
  return merged;
}

function settleAccount(account: AccountState): AccountState {
  const sections = Object.entries(account).map(([name, section]) => [
    name,
    'isFetching' in section ? { ...section, isFetching: false, error: false } : section,
  ]);
  const { linkedAccounts } = account;
  return {
    ...Object.fromEntries(sections),
    ...(linkedAccounts && { linkedAccounts: { ...linkedAccounts, isUnlinking: false } }),
  };
}

/** Resets the flags of requests that were in flight when the app was closed. */
function settle({ account, menu, services, ...others }: SavedState): SavedState {
  return {
    ...others,
    ...(account && { account: settleAccount(account) }),
    ...(menu && { menu: restoreMenuState(menu) }),
    ...(services && { services: resetServicesFetchState(services) }),
  };
}

function getRestoredState(state: RootState, saved: SavedState): RootState {
  const slices = Object.entries(saved).map(([slice, value]) => [
    slice,
    mergeSavedState(state[slice as keyof SavedState], value, 2),
  ]);
  return { ...state, ...settle(Object.fromEntries(slices)) };
}

/** Restores saved slices through the reducers, like any other state change. */
function withRestoring(reducer: Reducer): Reducer {
  return (state, action) => {
    if (action.type !== RESTORE) return reducer(state, action);
    return reducer(getRestoredState(state, (action as Action<SavedState>).payload ?? {}), action);
  };
}

export interface Persistence {
  enhancer: StoreEnhancer;
  /** Restores the persisted state, then starts saving changes. */
  restore(): Promise<void>;
  /** Stops saving, and cancels a write that is due. */
  stop(): void;
}

/** Persists selected slices to the device, with debounced writes. */
export function createPersistence(): Persistence {
  let store: AppStore;
  let written: SavedState = {};
  let seen: SavedState = {};
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isStopped = false;
  let writing = Promise.resolve();

  async function write(): Promise<void> {
    const state = store.getState();
    for (const slice of SAVED_SLICES) {
      if (state[slice] === written[slice]) continue;
      try {
        await writeSlice(slice, state);
        written = { ...written, [slice]: state[slice] };
      } catch (payload) {
        // The write is retried on the next change.
        LoggerService.logError({ message: `Store:writeSlice:${slice}`, payload });
      }
    }
  }

  function writeNow(): void {
    clearTimeout(timer);
    timer = undefined;
    writing = writing.then(write);
  }

  function handleChange(): void {
    const state = store.getState();
    if (isStopped || SAVED_SLICES.every(slice => state[slice] === seen[slice])) return;
    seen = state;
    clearTimeout(timer);
    timer = setTimeout(writeNow, WRITE_DELAY);
  }

  /** Android suspends timers in the background, where the system may end the app. */
  function handleAppState(state: DeviceAppState): void {
    if (state !== 'active' && timer !== undefined) writeNow();
  }

  return {
    enhancer: create => (reducer, preloadedState) => {
      const created = create(withRestoring(reducer as Reducer) as typeof reducer, preloadedState);
      store = created as unknown as AppStore;
      return created;
    },
    async restore() {
      try {
        store.dispatch(createAction(RESTORE, await readSlices()));
      } catch (payload) {
        // State from an older version may be incompatible. Start from the initial state and keep
        // saving.
        LoggerService.logError({ message: 'Store:restore', payload });
      }
      seen = store.getState();
      written = seen;
      store.subscribe(handleChange);
      appState.addListener(handleAppState);
    },
    stop() {
      isStopped = true;
      clearTimeout(timer);
      timer = undefined;
    },
  };
}
