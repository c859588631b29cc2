import {
  type NormalisedProfileList,
  UserProfileCategory,
  type UserProfileListResponse,
} from './types';

/** Indexes the profiles by id and puts the main one first. */
export function normaliseProfileListData({
  items = [],
  flow,
  pinProtection,
}: Partial<UserProfileListResponse>): NormalisedProfileList {
  const ids: string[] = [];
  const data: NormalisedProfileList['data'] = {};
  for (const profile of items) {
    data[profile.profileId] = profile;
    if (profile.category === UserProfileCategory.MAIN) ids.unshift(profile.profileId);
    else ids.push(profile.profileId);
  }
  return { ids, data, flow, pinProtection };
}
