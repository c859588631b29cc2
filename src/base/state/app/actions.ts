import { AppReduxActions } from './creators';
import { AppThunks } from './thunks';

export { AppActionTypes } from './creators';
export { AppThunks } from './thunks';

export const AppActions = { ...AppReduxActions, ...AppThunks };
