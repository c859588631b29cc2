import { pathPiece, replaceApiVersion } from '#/content/endpoints';
import { http } from '#/realm/DependencyManager';
import type { HttpResult } from '#/realm/http/types';
import type { UpdateProfileRequest, UserProfile, UserProfileListResponse } from './types';

type ProfileFields = Pick<UserProfile, 'avatar' | 'displayName' | 'preferences' | 'type'>;

const getUrl = (path = '') => `${replaceApiVersion(http().baseUrl, 'v1')}/profile${path}`;
const getProfileUrl = (id: string) => getUrl(`/${pathPiece(id)}`);

async function parsed<Data>(result: Promise<HttpResult<Data>>): Promise<Data> {
  return (await result).parsedData;
}

export const UserProfileApi = {
  getProfileList: () => parsed(http().get<UserProfileListResponse>(getUrl())),

  createProfile: ({ avatar, displayName, preferences, type }: ProfileFields) =>
    parsed(http().post<{ id: string }>(getUrl(), { avatar, displayName, preferences, type })),

  getProfile: ({ id }: { id: string }) => parsed(http().get<UserProfile>(getProfileUrl(id))),

  updateProfile: ({ id, avatar, displayName, preferences, type }: UpdateProfileRequest) =>
    http().put(getProfileUrl(id), { avatar, displayName, preferences, type }),

  deleteProfile: ({ id }: { id: string }) => parsed(http().delete(getProfileUrl(id))),

  switchProfile: ({ id, pin }: { id: string; pin?: string }) =>
    parsed(http().post<{ authToken: string }>(getProfileUrl(id), { 'profile-id': id, pin })),

  /** An empty PIN is left out, which removes the one that is set. */
  setAccountPin: ({ pin }: { pin: string }) =>
    http().put(getUrl('/pin'), { pin: pin || undefined }),

  resetPin: () => http().post(getUrl('/pin'), ''),

  confirmResetPin: ({ code }: { code: string }) => http().post(getUrl('/pin/confirm'), { code }),
};
