import type { RootState } from '#/base/store';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import { AuthenticationProviderNames } from '#/realm/vocabulary';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import type { LinkedAccountRecord, UserPreferenceRecord } from './types';

// A purge removes almost every section of this slice, so each selector must handle missing ones.
const NO_ACCOUNTS: LinkedAccountRecord[] = [];
const NO_PREFERENCES: UserPreferenceRecord = {};

/** These accounts are managed by a third party and can only be deleted there. */
const THIRD_PARTY_PROVIDERS: (string | undefined)[] = [
  AuthenticationProviderNames.FIREBASE,
  AuthenticationProviderNames.GENERIC_OAUTH,
  AuthenticationProviderNames.OPEN_ID,
];

const getState = (state: RootState) => state.account;
const getUserPreferencesState = (state: RootState) => state.account.userPreferences;
const getUserLanguage = (state: RootState) => getUserPreferencesState(state)?.data?.language;
const getAccountInformationState = (state: RootState) => state.account.accountInformation;
const getLinkedAccounts = (state: RootState) => state.account.linkedAccounts?.data ?? NO_ACCOUNTS;
const hasLinkedProvider = (state: RootState, providerName: string) =>
  getLinkedAccounts(state).some(({ provider }) => provider === providerName);

/** The effective preferences: the current profile's, if the account has profiles. */
function getUserOrProfilePreferences(state: RootState): UserPreferenceRecord {
  const profile = UserProfileSelector.getCurrentUserProfile(state);
  const preferences =
    profile && !AuthenticationSelectors.getIsGuest(state)
      ? profile.preferences
      : getUserPreferencesState(state)?.data;
  return preferences ?? NO_PREFERENCES;
}

const getAllowAccountDeletion = (state: RootState) =>
  !THIRD_PARTY_PROVIDERS.includes(AuthenticationSelectors.getSessionUser(state)?.ap?.apt);

function getNickname(state: RootState): string | undefined {
  const name = getAccountInformationState(state)?.data?.name;
  return name?.firstName || name?.fullName?.split(' ')[0] || undefined;
}

export const AccountSelectors = {
  getState,
  getUserPreferencesState,
  getUserLanguage,
  getAccountInformationState,
  getLinkedAccounts,
  hasLinkedProvider,
  getUserOrProfilePreferences,
  getAllowAccountDeletion,
  getNickname,
  makeGetState: () => getState,
  makeGetUserPreferencesState: () => getUserPreferencesState,
  makeGetUserLanguage: () => getUserLanguage,
  makeGetAccountInformationState: () => getAccountInformationState,
  makeGetLinkedAccounts: () => getLinkedAccounts,
  makeHasLinkedProvider: () => hasLinkedProvider,
  makeGetUserOrProfilePreferences: () => getUserOrProfilePreferences,
  makeGetallowAccountDeletion: () => getAllowAccountDeletion,
  makeGetNickname: () => getNickname,
};
