import { pathPiece } from '#/content/endpoints';
import { http } from '#/realm/DependencyManager';
import type { HttpResult } from '#/realm/http/types';
import type { NewsArticle, NewsItemRequest } from './types';

export const NewsItemApi = {
  get: async ({ feedName, itemId }: NewsItemRequest): Promise<HttpResult<NewsArticle>> =>
    http().get(`/news/${pathPiece(feedName)}/${pathPiece(itemId)}`),
};
