import { sanitizeContent } from '#/content/sanitizeContent';
import { withoutNulls } from '#/content/withoutNulls';
import { http } from '#/realm/DependencyManager';
import type { LiveEventPage, LiveEventQuery } from './types';

export const LiveEventApi = {
  get: async (query: LiveEventQuery = {}): Promise<LiveEventPage> => {
    const { parsedData } = await http().get<LiveEventPage>('/event/live', {
      queryParams: { ...query },
    });
    // Captive portals respond to every request with HTML, which would clear the list.
    if (!Array.isArray(parsedData?.events)) throw new Error('The response has no live events');
    return sanitizeContent(withoutNulls(parsedData));
  },
};
