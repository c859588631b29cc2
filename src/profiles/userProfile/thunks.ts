import type { AppThunk } from '#/app/store';
import { unbuilt } from '#/app/unbuilt';

export const UserProfileThunks = {
  /** Fetches the account's profiles into the store; rejects when that fails. */
  fetchUserProfileList: (): AppThunk<Promise<void>> => () => unbuilt('fetchUserProfileList'),
  /** Switches the session to a profile and gives the authorisation token to go on with. */
  switchUserProfile:
    (_request: { id: string; pin?: string }): AppThunk<Promise<string>> =>
    () =>
      unbuilt('switchUserProfile'),
};
