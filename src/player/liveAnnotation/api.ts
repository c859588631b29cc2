import { http } from '#/realm/DependencyManager';
import type { MatchEvent } from './types';

export const LiveAnnotationApi = {
  /** The client keeps the viewer's token from any host that isn't the web service's own. */
  async get(url: string): Promise<{ annotations?: MatchEvent[] }> {
    const { parsedData } = await http().fetch<{ annotations?: MatchEvent[] }>(url);
    return parsedData;
  },
};
