import { createSelector } from 'reselect';
import type { RootState } from '#/base/store';
import { getSessionUser } from '#/session/authentication/selectors';
import { type UserProfile, UserProfilePinProtection, type UserProfileState } from './types';

const getState = (state: RootState): UserProfileState => state.userProfile;

const makeGetUserProfileList = () =>
  createSelector([getState], ({ data = {}, ids = [] }) =>
    ids.flatMap((id): UserProfile[] => (data[id] ? [data[id]] : [])),
  );

const getProfileById = (state: RootState, id: string | undefined): UserProfile | undefined =>
  id ? getState(state).data?.[id] : undefined;

const getCurrentUserProfile = (state: RootState): UserProfile | undefined =>
  getProfileById(state, getSessionUser(state)?.pro?.id);

const getIsPinProtected = (state: RootState): boolean =>
  getState(state).pinProtection === UserProfilePinProtection.PROTECTED;

export const UserProfileSelector = {
  getState,
  getUserProfileList: makeGetUserProfileList(),
  getCurrentUserProfile,
  getProfileById,
  getIsPinProtected,
  makeGetState: () => getState,
  makeGetUserProfileList,
  makeGetCurrentUserProfile: () => getCurrentUserProfile,
  makeGetProfileById: () => getProfileById,
  makeGetIsPinProtected: () => getIsPinProtected,
};
