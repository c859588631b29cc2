import { http } from '#/realm/DependencyManager';
import type { LiveEventPage, LiveEventQuery } from './types';

export const LiveEventApi = {
  get: async (query: LiveEventQuery = {}): Promise<LiveEventPage> => {
    const { parsedData } = await http().get<LiveEventPage>('/event/live', {
      queryParams: { ...query },
    });
    return parsedData;
  },
};
