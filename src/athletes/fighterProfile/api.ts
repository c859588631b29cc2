import type { ContentId } from '#/content/types';
import { asRecords } from '#/lib/untrusted';
import { getFightData } from '../getFightData';
import type { FighterProfile } from '../types';

export const FighterProfileApi = {
  async getProfiles(
    id1: ContentId,
    id2: ContentId,
    withExternalIds = false,
  ): Promise<FighterProfile[]> {
    const path = withExternalIds ? '/fighter/profiles/external' : '/fighter/profiles';
    const query = `id=${encodeURIComponent(id1)}&id=${encodeURIComponent(id2)}`;
    return asRecords<FighterProfile>(await getFightData(`${path}?${query}`));
  },
};
