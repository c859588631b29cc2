import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import { patchDeep } from '#/lib/patchDeep';
import { transformPreferencesData } from '#/profiles/account/transformPreferencesData';
import type { UserProfileActions } from './actions';
import { UserProfileActionTypes as Types } from './creators';
import {
  type UpdateProfileRequest,
  type UserProfile,
  UserProfilePinProtection,
  type UserProfileState,
} from './types';

type UserProfileAction = ActionOf<typeof UserProfileActions>;

export const INITIAL_STATE: UserProfileState = {
  data: {},
  ids: [],
  hasFetched: false,
  isFetching: false,
  isCreating: false,
  isUpdating: false,
  isDeleting: false,
  isSwitching: false,
  isSettingPin: false,
  isResettingPin: false,
  isConfirmingPinReset: false,
};

type Progress = Extract<keyof UserProfileState, `is${string}`>;

/** Each operation's progress flag, by action type prefix. */
const PROGRESS: Record<string, Progress> = {
  '[User Profile] CONFIRM_RESET_PIN': 'isConfirmingPinReset',
  '[User Profile] CREATE': 'isCreating',
  '[User Profile] DELETE': 'isDeleting',
  '[User Profile] FETCH': 'isFetching',
  '[User Profile] FETCH_LIST': 'isFetching',
  '[User Profile] RESET_PIN': 'isResettingPin',
  '[User Profile] SET_PIN': 'isSettingPin',
  '[User Profile] SWITCH': 'isSwitching',
  '[User Profile] UPDATE': 'isUpdating',
};

const isFailure = (
  action: UserProfileAction,
): action is Extract<UserProfileAction, { type: `${string}_FAILURE` }> =>
  action.type.endsWith('_FAILURE');

const OUTCOME = /_(REQUEST|SUCCESS|FAILURE)$/;

/** Sets an operation's flag on request, clears it on completion and stores any failure. */
function withProgress(state: UserProfileState, action: UserProfileAction): UserProfileState {
  const { type } = action;
  const outcome = OUTCOME.exec(type)?.[1];
  const flag = PROGRESS[type.replace(OUTCOME, '')];
  if (!outcome || !flag) return state;
  const error = isFailure(action) ? action.payload : undefined;
  return { ...state, [flag]: outcome === 'REQUEST', error };
}

function withProfile(state: UserProfileState, id: string, profile: UserProfile): UserProfileState {
  return { ...state, data: { ...state.data, [id]: profile } };
}

function withUpdate(state: UserProfileState, request: UpdateProfileRequest): UserProfileState {
  const { id, callback, onFailure, ...changes } = request;
  return withProfile(state, id, patchDeep(state.data[id] ?? ({} as UserProfile), changes));
}

function withPin(state: UserProfileState, pin: string): UserProfileState {
  const { PROTECTED, UNPROTECTED } = UserProfilePinProtection;
  return { ...state, pin, pinProtection: pin ? PROTECTED : UNPROTECTED };
}

function withOutcome(
  state: UserProfileState,
  { type, payload }: UserProfileAction,
): UserProfileState {
  switch (type) {
    case Types.CREATE_PROFILE_SUCCESS: {
      const profile = payload;
      const ids = [...state.ids, profile.profileId];
      return { ...withProfile(state, profile.profileId, profile), ids };
    }
    case Types.UPDATE_PROFILE_SUCCESS:
      return withUpdate(state, payload);
    case Types.DELETE_PROFILE_SUCCESS:
      return { ...state, ids: state.ids.filter(id => id !== payload.id) };
    case Types.SWITCH_PROFILE_SUCCESS: {
      const isProtected = state.pinProtection === UserProfilePinProtection.PROTECTED;
      return { ...state, pin: isProtected ? payload.pin : undefined };
    }
    case Types.SET_PIN_SUCCESS:
      return withPin(state, payload.pin);
    case Types.RESET_PIN_SUCCESS:
      return { ...state, pin: undefined };
    case Types.FETCH_PROFILE_LIST_SUCCESS: {
      const { data, flow, ids, pinProtection } = payload;
      return { ...state, data, flow, ids, pinProtection, hasFetched: true };
    }
    case Types.FETCH_PROFILE_SUCCESS: {
      const profile = payload;
      const preferences = transformPreferencesData(profile.preferences);
      return withProfile(state, profile.profileId, { ...profile, preferences });
    }
    case Types.UPDATE_STORED_PIN:
      return { ...state, pin: payload.pin };
    case Types.CLEAR_ERRORS:
      return { ...state, error: undefined };
    case Types.CLEAR_STATE:
      return INITIAL_STATE;
    default:
      return state;
  }
}

export function userProfileReducer(
  state: UserProfileState = INITIAL_STATE,
  action: AppAction,
): UserProfileState {
  return withProgress(withOutcome(state, action as UserProfileAction), action as UserProfileAction);
}
