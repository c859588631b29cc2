import type { Store, UnknownAction } from 'redux';
import type { ThunkAction, ThunkDispatch } from 'redux-thunk';
// biome-ignore lint/style/noRestrictedImports: the state's type is derived from the root reducer.
import type { RootState } from '#/app/store/rootReducer';
import type { Action } from './createAction';

export type { RootState };
export type AppAction = Action | UnknownAction;
export type AppDispatch = ThunkDispatch<RootState, undefined, AppAction>;
export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, AppAction>;
export type AppStore = Store<RootState, AppAction> & { dispatch: AppDispatch };

let opened: AppStore | undefined;

function current(): AppStore {
  if (!opened) throw new Error('The store is used before it was opened');
  return opened;
}

/**
 * The composition root creates the store and sets it here, so that modules can dispatch without
 * importing the reducers.
 */
export function setStore(created: AppStore): void {
  opened = created;
}

/** False only during start-up. */
export function hasStore(): boolean {
  return opened !== undefined;
}

/** A store handle that imports no domain code, so any module can use it without an import cycle. */
export const store = {
  getState: (): RootState => current().getState(),
  dispatch: ((action: AppAction) => current().dispatch(action)) as AppDispatch,
  subscribe: (listener: () => void): (() => void) => current().subscribe(listener),
};

export const dispatch: AppDispatch = store.dispatch;
