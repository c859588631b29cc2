import type { AppThunk } from '#/base/store';
import { toFailure } from '#/profiles/account/toFailure';
import { UserProfileApi } from './api';
import { UserProfileReduxActions } from './creators';
import { normaliseProfileListData } from './normaliseProfileListData';

export const UserProfileThunks = {
  /** Fetches the account's profiles into the store; a failure is stored and rethrown. */
  fetchUserProfileList: (): AppThunk<Promise<void>> => async dispatch => {
    try {
      const list = normaliseProfileListData(await UserProfileApi.getProfileList());
      dispatch(UserProfileReduxActions.fetchProfileListSuccess(list));
    } catch (error) {
      dispatch(UserProfileReduxActions.fetchProfileListFailure(toFailure(error)));
      throw error;
    }
  },

  /** Switches to a profile and resolves with its authorisation token. */
  switchUserProfile:
    (request: { id: string; pin?: string }): AppThunk<Promise<string>> =>
    async dispatch => {
      try {
        const { authToken } = await UserProfileApi.switchProfile(request);
        dispatch(UserProfileReduxActions.switchProfileSuccess(request));
        return authToken;
      } catch (error) {
        dispatch(UserProfileReduxActions.switchProfileFailure(toFailure(error)));
        throw error;
      }
    },
};
