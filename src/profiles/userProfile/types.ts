import type { AccountFailure, UserPreferenceRecord } from '#/profiles/account/types';

export const UserProfileType = { CHILD: 'CHILD', ADULT: 'ADULT' } as const;
export type UserProfileType = (typeof UserProfileType)[keyof typeof UserProfileType];

export const UserProfileCategory = { MAIN: 'MAIN', SECONDARY: 'SECONDARY' } as const;
export type UserProfileCategory = (typeof UserProfileCategory)[keyof typeof UserProfileCategory];

/** Whether switching to an adult profile requires the account's PIN. */
export const UserProfilePinProtection = {
  PROTECTED: 'PROTECTED',
  UNPROTECTED: 'UNPROTECTED',
} as const;
export type UserProfilePinProtection =
  (typeof UserProfilePinProtection)[keyof typeof UserProfilePinProtection];

export const UserProfileFlow = { CREATE_PROFILE: 'CREATE_PROFILE', NONE: 'NONE' } as const;
export type UserProfileFlow = (typeof UserProfileFlow)[keyof typeof UserProfileFlow];

/** One profile of an account, plus any other fields that the API sends. */
export interface UserProfile {
  profileId: string;
  accountId: string;
  category: UserProfileCategory;
  type: UserProfileType;
  displayName: string;
  avatar: string;
  preferences: UserPreferenceRecord;
}

export interface UserProfileListResponse {
  items: UserProfile[];
  flow?: UserProfileFlow;
  pinProtection?: UserProfilePinProtection;
}

export interface NormalisedProfileList {
  /** In display order: the main profile first. */
  ids: string[];
  data: Record<string, UserProfile>;
  flow?: UserProfileFlow;
  pinProtection?: UserProfilePinProtection;
}

export type UserProfileFailure = AccountFailure;

export interface UserProfileState extends NormalisedProfileList {
  /** The account's PIN as last entered successfully; memory only. */
  pin?: string;
  error?: UserProfileFailure;
  hasFetched: boolean;
  isFetching: boolean;
  isCreating: boolean;
  isUpdating: boolean;
  isDeleting: boolean;
  isSwitching: boolean;
  isSettingPin: boolean;
  isResettingPin: boolean;
  isConfirmingPinReset: boolean;
}

interface RequestCallbacks {
  /** Called on success only. */
  callback?: () => void;
  onFailure?: (failure: UserProfileFailure) => void;
}

export interface CreateProfileRequest
  extends RequestCallbacks,
    Pick<UserProfile, 'avatar' | 'displayName' | 'preferences' | 'type'> {
  accountId?: string;
}

export interface UpdateProfileRequest
  extends RequestCallbacks,
    Partial<Pick<UserProfile, 'avatar' | 'displayName' | 'preferences' | 'type'>> {
  id: string;
}

export interface DeleteProfileRequest extends RequestCallbacks {
  id: string;
}

export interface SwitchProfileRequest {
  id: string;
  pin?: string;
  callback: (succeeded: boolean, authToken?: string) => void;
}

export interface SetPinRequest {
  /** An empty string removes the PIN. */
  pin: string;
  callback?: (pin: string, succeeded: boolean, error?: unknown) => void;
}
