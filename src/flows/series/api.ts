import { encodePathSegment, replaceApiVersion } from '#/content/endpoints';
import { getContent } from '#/content/getRecord';
import type { ContentId, Paging } from '#/content/types';
import { http } from '#/realm/DependencyManager';
import type { Series } from './types';

export const SeriesApi = {
  getById: async (
    seriesId: ContentId,
    { lastSeen, rpp }: { lastSeen?: Paging['lastSeen']; rpp?: number } = {},
  ): Promise<Series> => {
    const url = `${replaceApiVersion(http().baseUrl, 'v4')}/series/${encodePathSegment(seriesId)}`;
    const queryParams = { lastSeen: lastSeen || undefined, rpp: rpp || undefined };
    return getContent(url, queryParams);
  },

  /** The season of the series' current episode, or else its first season. */
  getCurrentSeasonId: async (seriesId: ContentId): Promise<ContentId | undefined> => {
    const { currentVod, seasons } = await SeriesApi.getById(seriesId, { rpp: 1 });
    return currentVod?.episodeInformation?.season ?? seasons?.[0]?.id;
  },
};
