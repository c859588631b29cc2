import type { LabelKey } from '#/labels/LABELS';
import { NETWORK_REQUEST_FAILED } from './errors';

type LabelsByError = Readonly<Record<string, LabelKey>>;

const CONNECTION_LOST = { [NETWORK_REQUEST_FAILED]: 'networkRequestFailed' } as const;

/** Maps an HTTP status, error code or error message to a label, per context. */
export const ERROR_LABELS = {
  action: {},
  adobe: { 504: 'gatewayTimeout' },
  authentication: {
    ...CONNECTION_LOST,
    400: 'failedAuthentication',
    404: 'failedAuthentication',
    504: 'gatewayTimeout',
    'id should be printable ascii': 'mustBePrintableAscii',
  },
  configuration: {},
  init: {},
  missingInformation: CONNECTION_LOST,
  navigation: { 404: 'contentNotAvailable' },
  firebase: {
    'auth/account-exists-with-different-credential': 'confirmedUserAlreadyExists',
    'auth/email-already-in-use': 'confirmedUserAlreadyExists',
    'auth/internal-error': 'anErrorOccured',
    'auth/invalid-credential': 'loginError',
    'auth/invalid-email': 'EmailPasswordCannotBeEmpty',
    'auth/missing-password': 'EmailPasswordCannotBeEmpty',
    'auth/unknown': 'sorrySomethingWentWrong',
    'auth/user-not-found': 'failedAuthentication',
  },
  preferences: {},
  register: { ...CONNECTION_LOST, 409: 'validEmailRequired' },
  resetPassword: CONNECTION_LOST,
  socialAuthentication: {
    ...CONNECTION_LOST,
    400: 'failedAuthentication',
    404: 'failedAuthentication',
    409: 'accountAlreadyLinked',
    503: 'gatewayTimeout',
    504: 'gatewayTimeout',
  },
  otp: {},
  parentalControls: { 404: 'invalidPin' },
  socialSharing: {},
  unlink: {},
  userProfiles: { ...CONNECTION_LOST, 422: 'invalidPin' },
  watchlist: {},
  watchlistAdd: { 404: 'sharedWatchlistIsNotEditable', 409: 'duplicatedItemMessage' },
  watchlistCreate: {},
} satisfies Record<string, LabelsByError>;

export type ErrorContext = keyof typeof ERROR_LABELS;
