import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { AccountActions } from './actions';
import { AccountActionTypes as Types } from './creators';
import { transformPreferencesData } from './transformPreferencesData';
import type { AccountState, UserPreferenceRecord } from './types';

export const SECTION_INITIAL_STATE = { data: {}, isFetching: false, error: false };

const idle = { isFetching: false, error: false };
const busy = { isFetching: true, error: false };
const failed = { isFetching: false, error: true };

const defaultPreferences: UserPreferenceRecord = {
  audioLanguage: '',
  autoAdvance: false,
  hideSpoilers: false,
  language: '',
  newsletterSubscription: true,
  notificationEmail: false,
  notificationLive: false,
  notificationPush: false,
  parentalLocked: false,
  parentalPin: '',
  personalizedAd: false,
  preferredMeasurementUnit: 'imperial',
  subTitleLanguage: false,
  videoSocial: true,
  videoMobileData: false,
};

export const INITIAL_STATE: AccountState = {
  accountInformation: SECTION_INITIAL_STATE,
  deleteAccount: idle,
  linkedAccounts: { data: [], isUnlinking: false },
  userPreferences: { ...SECTION_INITIAL_STATE, data: defaultPreferences },
  pinLogin: idle,
};

/** Merges changes into one section, which is undefined after a purge. */
function change<Section extends keyof AccountState>(
  state: AccountState,
  section: Section,
  changes: AccountState[Section],
): AccountState {
  return { ...state, [section]: { ...state[section], ...changes } };
}

function withPreferences(state: AccountState, preferences?: UserPreferenceRecord): AccountState {
  const data = { ...state.userPreferences?.data, ...transformPreferencesData(preferences) };
  return change(state, 'userPreferences', { ...idle, data });
}

function withoutProvider(state: AccountState, providerName: string): AccountState {
  const data = state.linkedAccounts?.data?.filter(({ provider }) => provider !== providerName);
  return change(state, 'linkedAccounts', {
    data: data ?? [],
    error: undefined,
    isUnlinking: false,
  });
}

export function accountReducer(
  state: AccountState = INITIAL_STATE,
  action: AppAction,
): AccountState {
  const { type, payload } = action as ActionOf<typeof AccountActions>;
  switch (type) {
    case Types.FETCH_USER_PREFERENCES_REQUEST:
    case Types.UPDATE_USER_PREFERENCES_REQUEST:
      return change(state, 'userPreferences', busy);
    case Types.FETCH_USER_PREFERENCES_SUCCESS:
    case Types.UPDATE_USER_PREFERENCES_SUCCESS:
      return withPreferences(state, payload);
    case Types.FETCH_USER_PREFERENCES_FAILURE:
    case Types.UPDATE_USER_PREFERENCES_FAILURE:
      return change(state, 'userPreferences', failed);
    case Types.CLEAR_USER_PREFERENCES:
      return { ...state, userPreferences: INITIAL_STATE.userPreferences };

    case Types.FETCH_ACCOUNT_INFORMATION_REQUEST:
      return change(state, 'accountInformation', busy);
    case Types.FETCH_ACCOUNT_INFORMATION_SUCCESS: {
      const data = {
        ...state.accountInformation?.data,
        ...payload,
      };
      return change(state, 'accountInformation', { ...idle, data });
    }
    case Types.FETCH_ACCOUNT_INFORMATION_FAILURE:
      return change(state, 'accountInformation', failed);

    case Types.PIN_LOGIN_REQUEST:
      return change(state, 'pinLogin', busy);
    case Types.PIN_LOGIN_SUCCESS:
      return change(state, 'pinLogin', idle);
    case Types.PIN_LOGIN_FAILURE:
      return change(state, 'pinLogin', failed);

    case Types.DELETE_ACCOUNT_REQUEST:
      return change(state, 'deleteAccount', busy);
    case Types.DELETE_ACCOUNT_SUCCESS:
      return change(state, 'deleteAccount', idle);
    case Types.DELETE_ACCOUNT_FAILURE:
      return change(state, 'deleteAccount', failed);

    case Types.SET_LINKED_ACCOUNTS:
      return change(state, 'linkedAccounts', { data: payload });
    case Types.UNLINK_PROVIDER_REQUEST:
      return change(state, 'linkedAccounts', { error: undefined, isUnlinking: true });
    case Types.UNLINK_PROVIDER_SUCCESS:
      return withoutProvider(state, payload);
    case Types.UNLINK_PROVIDER_FAILURE:
      return change(state, 'linkedAccounts', {
        error: payload,
        isUnlinking: false,
      });
    default:
      return state;
  }
}
