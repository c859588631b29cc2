import { encodePathSegment } from '#/content/endpoints';
import type { ContentId } from '#/content/types';
import { getFightData } from '../getFightData';
import type { AthletePage, AthleteQuery, FighterProfile } from '../types';

export const AthleteApi = {
  get: (query: AthleteQuery): Promise<AthletePage> =>
    getFightData(query.ranking ? '/rankings' : '/fighter', query),
  getById: async (id: ContentId): Promise<FighterProfile> =>
    getFightData(`/fighter/profiles/${encodePathSegment(id)}`),
};
