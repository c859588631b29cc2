import { encodePathSegment, replaceApiVersion } from '#/content/endpoints';
import { getRecord } from '#/content/getRecord';
import { http } from '#/realm/DependencyManager';
import type { HttpResult } from '#/realm/http/types';
import type { UpdateProfileRequest, UserProfile, UserProfileListResponse } from './types';

type ProfileFields = Pick<UserProfile, 'avatar' | 'displayName' | 'preferences' | 'type'>;

const getUrl = (path = '') => `${replaceApiVersion(http().baseUrl, 'v1')}/profile${path}`;
const getProfileUrl = (id: string) => getUrl(`/${encodePathSegment(id)}`);

/** Rejects a response that lacks the required field. */
async function withField<Field extends string>(
  field: Field,
  result: Promise<HttpResult<Record<Field, string>>>,
): Promise<Record<Field, string>> {
  const { parsedData } = await result;
  if (!parsedData?.[field]) throw new Error(`The response has no ${field}`);
  return parsedData;
}

export const UserProfileApi = {
  /** Rejects an unusable list: an empty one would lift the profile lock. */
  async getProfileList(): Promise<UserProfileListResponse> {
    const list = await getRecord<UserProfileListResponse>(getUrl());
    if (!Array.isArray(list.items)) throw new Error('The response has no profiles');
    return list;
  },

  createProfile: ({ avatar, displayName, preferences, type }: ProfileFields) =>
    withField('id', http().post(getUrl(), { avatar, displayName, preferences, type })),

  getProfile: ({ id }: { id: string }) => getRecord<UserProfile>(getProfileUrl(id)),

  updateProfile: ({ id, avatar, displayName, preferences, type }: UpdateProfileRequest) =>
    http().put(getProfileUrl(id), { avatar, displayName, preferences, type }),

  deleteProfile: async ({ id }: { id: string }): Promise<unknown> =>
    (await http().delete(getProfileUrl(id))).parsedData,

  switchProfile: ({ id, pin }: { id: string; pin?: string }) =>
    withField('authToken', http().post(getProfileUrl(id), { 'profile-id': id, pin })),

  /** An empty PIN is omitted, which removes the current one. */
  setAccountPin: ({ pin }: { pin: string }) =>
    http().put(getUrl('/pin'), { pin: pin || undefined }),

  resetPin: () => http().post(getUrl('/pin'), ''),

  confirmResetPin: ({ code }: { code: string }) => http().post(getUrl('/pin/confirm'), { code }),
};
