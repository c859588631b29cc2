import { encodePathSegment } from '#/content/endpoints';
import type { ContentId } from '#/content/types';
import { getFightData } from '../getFightData';
import type { AthletePage, AthleteQuery, FighterProfile } from '../types';

export const AthleteApi = {
  get: (query: AthleteQuery): Promise<AthletePage> =>
    getFightData(query.ranking ? '/rankings' : '/fighter', query),

  /** Fetches page after page until at least `count` athletes have arrived. */
  async getFirst(query: AthleteQuery, count: number): Promise<AthletePage> {
    const page = await AthleteApi.get(query);
    const { lastSeen, moreDataAvailable } = page.pagingResponse ?? {};
    const missing = count - query.rpp;
    if (missing <= 0 || !moreDataAvailable || !lastSeen) return page;
    const next = await AthleteApi.getFirst({ ...query, lastSeen }, missing);
    return { ...next, fighters: [...(page.fighters ?? []), ...(next.fighters ?? [])] };
  },
  getById: async (id: ContentId): Promise<FighterProfile> =>
    getFightData(`/fighter/profiles/${encodePathSegment(id)}`),
};
