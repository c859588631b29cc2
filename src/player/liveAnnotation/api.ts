import { http } from '#/realm/DependencyManager';
import type { MatchEvent } from './types';

export const LiveAnnotationApi = {
  /** The HTTP client doesn't send the user's token to third-party hosts. */
  async get(url: string): Promise<{ annotations?: MatchEvent[] }> {
    const { parsedData } = await http().fetch<{ annotations?: MatchEvent[] }>(url);
    return parsedData;
  },
};
