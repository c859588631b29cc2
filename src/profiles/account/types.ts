import type { LinkedAccount, SessionTokens } from '#/session/types';

/** Preferences as the API stores them; unknown keys are kept unchanged. */
export interface UserPreferenceRecord {
  audioLanguage?: string;
  autoAdvance?: boolean;
  hideSpoilers?: boolean;
  language?: string;
  newsletterSubscription?: boolean;
  notificationEmail?: boolean;
  notificationLive?: boolean;
  notificationPush?: boolean;
  parentalLocked?: boolean;
  parentalPin?: string;
  personalizedAd?: boolean;
  preferredMeasurementUnit?: string;
  /** False means none. */
  subTitleLanguage?: string | false;
  videoSocial?: boolean;
  videoMobileData?: boolean;
  videoBackgroundAutoPlay?: string;
  enableEnhancedLogging?: boolean;
  /** JSON string of a map from engagement client id to that service's access token. */
  pluginAccessTokens?: string;
  subtitlePreferenceMode?: string;
  subtitlePreferenceMap?: unknown;
  videoOverlayToken?: string;
  [key: string]: unknown;
}

interface AccountNames {
  firstName?: string;
  lastName?: string;
  fullName?: string;
  phoneNumber?: string;
}

export interface AccountInformationRecord extends AccountNames {
  id?: string;
  contactEmail?: string;
  createdDate?: string | number;
  /** Its fields take precedence over the top-level fields of the same name. */
  name?: AccountNames;
  [key: string]: unknown;
}

/** A sign-in provider linked to the account. */
export type LinkedAccountRecord = LinkedAccount;

export interface AccountFailure {
  status?: number;
  messages?: string[];
}

export interface AccountSection<Data> {
  data: Data;
  isFetching: boolean;
  error: boolean;
}

interface AccountProgress {
  isFetching: boolean;
  error: boolean;
}

/**
 * After a purge, everything except the user's language is undefined until an action restores it.
 */
export interface AccountState {
  accountInformation?: Partial<AccountSection<AccountInformationRecord>>;
  deleteAccount?: Partial<AccountProgress>;
  linkedAccounts?: {
    data?: LinkedAccountRecord[];
    error?: AccountFailure;
    isUnlinking?: boolean;
  };
  userPreferences?: Partial<AccountSection<UserPreferenceRecord>>;
  pinLogin?: Partial<AccountProgress>;
}

export const ParentalControlStatus = {
  RESTRICTED: 'RESTRICTED',
  NON_RESTRICTED: 'NON_RESTRICTED',
} as const;
export type ParentalControlStatus =
  (typeof ParentalControlStatus)[keyof typeof ParentalControlStatus];

type Outcome = (succeeded: boolean) => void;

export interface DeleteAccountRequest {
  callback?: Outcome;
}

/** The preference keys to change. */
export type UpdateUserPreferencesRequest = UserPreferenceRecord & { callback?: Outcome };

export interface PinLoginRequest {
  /** The code shown on the TV. */
  pin: string;
  callback: (succeeded: boolean, error?: unknown) => void;
}

export interface ParentalControlRequest {
  pin: string;
  status: ParentalControlStatus;
  /** Receives the token pair to use from now on, or why the request failed. */
  callback: (succeeded: boolean, tokens: SessionTokens, error?: unknown) => void;
}

export interface PinResetRequest {
  callback?: (succeeded: boolean) => void;
}
