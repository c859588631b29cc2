import { getContent } from '#/content/getRecord';
import type { UpcomingPage, UpcomingQuery } from './types';

export const UpcomingApi = {
  getUpcoming: async (query: UpcomingQuery = {}): Promise<UpcomingPage> =>
    getContent('/event/upcoming', {
      p: query.p ?? 1,
      rpp: query.rpp ?? 25,
      displayGeoblockedLive: query.displayGeoblockedLive,
      bucketId: query.bucketId || undefined,
    }),
};
