import type { AppThunk } from '#/app/store';
import { unbuilt } from '#/app/unbuilt';

export const AccountThunks = {
  /** Saves the answers of the missing-information flow; resolves with the web results. */
  updateMissingInformation: (): AppThunk<Promise<unknown[]>> => () =>
    unbuilt('updateMissingInformation'),
  /** Removes a linked sign-in provider from the account. */
  unlink:
    (_providerName: string): AppThunk<Promise<void>> =>
    () =>
      unbuilt('unlink'),
};
