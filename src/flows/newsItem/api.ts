import { encodePathSegment } from '#/content/endpoints';
import { isRecord } from '#/lib/isRecord';
import { createSanitizer } from '#/lib/untrusted';
import { http } from '#/realm/DependencyManager';
import type { HttpResult } from '#/realm/http/types';
import type { NewsArticle, NewsItemRequest } from './types';

const sanitizeArticle = createSanitizer({ text: ['body', 'description', 'thumbnailUrl', 'title'] });

export const NewsItemApi = {
  get: async ({ feedName, itemId }: NewsItemRequest): Promise<HttpResult<NewsArticle>> => {
    const url = `/news/${encodePathSegment(feedName)}/${encodePathSegment(itemId)}`;
    const result = await http().get<NewsArticle>(url);
    // Captive portals respond to every request with HTML, which would render as an empty article.
    if (!isRecord(result.parsedData)) throw new Error('The response has no article');
    return { ...result, parsedData: sanitizeArticle(result.parsedData) };
  },
};
