import { asRecords, createSanitizer } from '#/lib/untrusted';
import {
  type NormalisedProfileList,
  type UserProfile,
  UserProfileCategory,
  type UserProfileListResponse,
} from './types';

export const sanitizeProfile = createSanitizer({
  text: ['avatar', 'displayName'],
  record: ['preferences'],
  opaque: ['preferences'],
});

/** Indexes the profiles by id and puts the main one first. */
export function normaliseProfileListData({
  items,
  flow,
  pinProtection,
}: Partial<UserProfileListResponse>): NormalisedProfileList {
  const ids: string[] = [];
  const data: NormalisedProfileList['data'] = {};
  for (const profile of asRecords<UserProfile>(items).map(sanitizeProfile)) {
    data[profile.profileId] = profile;
    if (profile.category === UserProfileCategory.MAIN) ids.unshift(profile.profileId);
    else ids.push(profile.profileId);
  }
  return { ids, data, flow, pinProtection };
}
