import { http } from '#/realm/DependencyManager';
import type { RequestOptions } from '#/realm/http/types';
import type { PopularAnswer, PopularEventsPage, PopularVodsPage } from './types';

type Query = RequestOptions['queryParams'];

async function get<Answer>(path: string, query?: Query): Promise<Answer> {
  const { parsedData } = await http().get<Answer>(path, query && { queryParams: query });
  return parsedData;
}

export const PopularApi = {
  getPopular: (query?: Query) => get<PopularAnswer>('/popular', query),
  getPopularEvents: (query?: Query) => get<PopularEventsPage>('/popular/events', query),
  getPopularVods: (query?: Query) => get<PopularVodsPage>('/popular/vods', query),
};
