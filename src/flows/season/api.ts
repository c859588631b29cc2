/*
 * Loads a season, or one page of its episodes, from version 4 of the API, whichever version the
 * base URL names.
 */
import { encodePathSegment, replaceApiVersion } from '#/content/endpoints';
import { getContent } from '#/content/getRecord';
import type { ContentId, Paging } from '#/content/types';
import { http } from '#/realm/DependencyManager';
import type { Season } from './types';

export const SeasonApi = {
  get: async (
    seasonId: ContentId,
    { lastSeen, rpp }: { lastSeen?: Paging['lastSeen']; rpp?: number } = {},
  ): Promise<Season> => {
    const url = `${replaceApiVersion(http().baseUrl, 'v4')}/season/${encodePathSegment(seasonId)}`;
    // An empty cursor or size, such as null or 0, becomes undefined, so a first-page request
    // carries no cursor value.
    const queryParams = { lastSeen: lastSeen || undefined, rpp: rpp || undefined };
    return getContent(url, queryParams);
  },

  /** The series that a season belongs to. */
  getSeriesIdBySeasonId: async (seasonId: ContentId): Promise<ContentId | undefined> =>
    (await SeasonApi.get(seasonId, { rpp: 1 })).series?.seriesId,
};
