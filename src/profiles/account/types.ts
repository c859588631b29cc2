import type { LinkedAccount, SessionTokens } from '#/session/types';

/** The preferences as the web service keeps them; keys it sends besides these are stored unchanged. */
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
  /** False stands for none. */
  subTitleLanguage?: string | false;
  videoSocial?: boolean;
  videoMobileData?: boolean;
  videoBackgroundAutoPlay?: string;
  enableEnhancedLogging?: boolean;
  /** JSON text of a map from engagement client id to that service's access token. */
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
  /** Its members win over those of the same name beside it. */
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

/** After a purge every section but the user's language is absent until an action brings it back. */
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
  /** The code that the television shows. */
  pin: string;
  callback: Outcome;
}

export interface ParentalControlRequest {
  pin: string;
  status: ParentalControlStatus;
  /** Given the token pair to go on with. */
  callback: (succeeded: boolean, tokens: SessionTokens) => void;
}
