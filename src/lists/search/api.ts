import { sanitizeContent } from '#/content/sanitizeContent';
import { withoutNulls } from '#/content/withoutNulls';
import { isRecord } from '#/lib/isRecord';
import { asRecords, asText } from '#/lib/untrusted';
import { hostedSearch, type SearchParams } from '#/platform/search';
import { DependencyManager } from '#/realm/DependencyManager';
import type { SearchHit, SearchResponse } from './types';

/** There is only a production index, whatever the environment. */
const getIndexName = () => `prod-${DependencyManager.getRealmData()?.name}-livestreaming-events`;

export const legacySearchapi = {
  async getSearch(params: SearchParams): Promise<SearchResponse> {
    const response = await hostedSearch.search(getIndexName(), params);
    if (!isRecord(response) || !Array.isArray(response['hits'])) {
      throw new Error('The search service sent no hits');
    }
    const hits = sanitizeContent(withoutNulls(asRecords<SearchHit>(response['hits'])));
    return {
      hits: hits.filter(({ id, type }) => asText(id) && type),
      page: Number(response['page']) || 0,
      nbPages: Number(response['nbPages']) || 0,
    };
  },
};
