import type { AppThunk } from '#/base/store';
import { AuthenticationApi } from '#/session/authentication/api';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import type { ConsentAnswer } from '#/session/authentication/types';
import { FlowId } from '#/session/vocabulary';
import { AccountApi } from './api';
import { AccountReduxActions } from './creators';
import { toFailure } from './toFailure';

interface Answers {
  consentAnswers?: ConsentAnswer[];
  meta_fields?: Record<string, unknown>;
}

export const AccountThunks = {
  /** Saves the user's input from the missing-information flow; resolves with the API responses. */
  updateMissingInformation: (): AppThunk<Promise<unknown[]>> => async (_dispatch, getState) => {
    const { consentAnswers, meta_fields } = AuthenticationSelectors.getIdRegisterRequestParams(
      getState(),
      FlowId.MISSING_INFORMATION,
    ) as Answers;
    return Promise.all([
      ...(meta_fields ? [AccountApi.updateBillingDetails(meta_fields)] : []),
      ...(consentAnswers ? [AuthenticationApi.updateConsentPromptAnswers(consentAnswers)] : []),
    ]);
  },

  /** Unlinks a sign-in provider from the account; a failure is stored and rethrown. */
  unlink:
    (providerName: string): AppThunk<Promise<void>> =>
    async dispatch => {
      dispatch(AccountReduxActions.unlinkProviderRequest());
      try {
        await AccountApi.unlinkProvider(providerName);
      } catch (error) {
        dispatch(AccountReduxActions.unlinkProviderFailure(toFailure(error)));
        throw error;
      }
      dispatch(AccountReduxActions.unlinkProviderSuccess(providerName));
    },
};
