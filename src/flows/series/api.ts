import { pathPiece, replaceApiVersion } from '#/content/endpoints';
import type { ContentId, Paging } from '#/content/types';
import { http } from '#/realm/DependencyManager';
import type { Series } from './types';

export const SeriesApi = {
  getById: async (
    seriesId: ContentId,
    { lastSeen, rpp }: { lastSeen?: Paging['lastSeen']; rpp?: number } = {},
  ): Promise<Series> => {
    const url = `${replaceApiVersion(http().baseUrl, 'v4')}/series/${pathPiece(seriesId)}`;
    const queryParams = { lastSeen: lastSeen || undefined, rpp: rpp || undefined };
    const { parsedData } = await http().get<Series>(url, { queryParams });
    return parsedData;
  },
};
