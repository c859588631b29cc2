/*
 * Joins the plain init actions and the thunk for callers.
 */
import { InitReduxActions } from './creators';
import { InitThunks } from './thunks';

export { InitActionTypes } from './creators';

export const InitActions = { ...InitReduxActions, ...InitThunks };
