import { AccountReduxActions } from './creators';
import { AccountThunks } from './thunks';

export { AccountActionTypes, AccountReduxActions } from './creators';
export { AccountThunks } from './thunks';

export const StaticActions = { ...AccountReduxActions };

export const AccountActions = { ...AccountReduxActions, ...AccountThunks };
