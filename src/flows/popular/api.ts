import { getRecord, type Query } from '#/content/getRecord';
import type { PopularEventsPage, PopularResponse, PopularVodsPage } from './types';

export const PopularApi = {
  getPopular: (query?: Query) => getRecord<PopularResponse>('/popular', query),
  getPopularEvents: (query?: Query) => getRecord<PopularEventsPage>('/popular/events', query),
  getPopularVods: (query?: Query) => getRecord<PopularVodsPage>('/popular/vods', query),
};
