import { http } from '#/realm/DependencyManager';
import type { UpcomingPage, UpcomingQuery } from './types';

export const UpcomingApi = {
  getUpcoming: async (query: UpcomingQuery = {}): Promise<UpcomingPage> => {
    const { parsedData } = await http().get<UpcomingPage>('/event/upcoming', {
      queryParams: {
        p: query.p ?? 1,
        rpp: query.rpp ?? 25,
        displayGeoblockedLive: query.displayGeoblockedLive,
        bucketId: query.bucketId || undefined,
      },
    });
    return parsedData;
  },
};
