/*
 * Reads popular content: the first page of both rows in one request, or a single row from its own
 * endpoint.
 */
import { getContent, type Query } from '#/content/getRecord';
import type { PopularEventsPage, PopularResponse, PopularVodsPage } from './types';

export const PopularApi = {
  getPopular: (query?: Query) => getContent<PopularResponse>('/popular', query),
  getPopularEvents: (query?: Query) => getContent<PopularEventsPage>('/popular/events', query),
  getPopularVods: (query?: Query) => getContent<PopularVodsPage>('/popular/vods', query),
};
