import { UserProfileReduxActions } from './creators';
import { UserProfileThunks } from './thunks';

export { UserProfileActionTypes, UserProfileReduxActions } from './creators';

export const UserProfileActions = { ...UserProfileReduxActions, ...UserProfileThunks };
