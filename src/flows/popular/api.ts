import { getRecord, type Query } from '#/content/getRecord';
import type { PopularAnswer, PopularEventsPage, PopularVodsPage } from './types';

export const PopularApi = {
  getPopular: (query?: Query) => getRecord<PopularAnswer>('/popular', query),
  getPopularEvents: (query?: Query) => getRecord<PopularEventsPage>('/popular/events', query),
  getPopularVods: (query?: Query) => getRecord<PopularVodsPage>('/popular/vods', query),
};
