/*
 * Sends the requests for pages, related content and forms. Reads go through `getRecord` and forms
 * are posted by the realm's client; the results are unknown, so callers have to narrow them.
 */
import { encodePathSegment, replaceApiVersion, setUrlParams } from '#/content/endpoints';
import { getRecord } from '#/content/getRecord';
import type { ContentId, Paging } from '#/content/types';
import { http } from '#/realm/DependencyManager';

export const update = (url: string, timezone: string): Promise<unknown> =>
  getRecord(setUrlParams(url, { timezone }));

export const ViewApi = {
  getView(
    type: string,
    id: ContentId | undefined,
    timezone: string,
    urlOverride?: string,
    extraParams: Record<string, string> = {},
  ): Promise<unknown> {
    // An override replaces the whole request: type, id and extra parameters are left out and only
    // the time zone is added.
    if (urlOverride) return update(urlOverride, timezone);
    const url = `${replaceApiVersion(http().baseUrl, 'v1')}/view`;
    // Extra parameters come last, so one named `id` would win over the argument.
    return getRecord(url, { type, id, timezone, ...extraParams });
  },

  getRelated(
    type: string,
    id: ContentId,
    { lastSeen, rpp }: { lastSeen?: Paging['lastSeen']; rpp?: number },
  ): Promise<unknown> {
    const path = [type.toLowerCase(), id].map(encodePathSegment).join('/');
    const url = `${replaceApiVersion(http().baseUrl, 'v4')}/${path}/related`;
    // An empty `lastSeen` is passed as undefined.
    return getRecord(url, { lastSeen: lastSeen || undefined, rpp });
  },

  update,

  async submitForm(url: string, formData: object): Promise<unknown> {
    const { parsedData } = await http().post(url, formData);
    return parsedData;
  },
};

export const ReviewApi = { update: (url: string): Promise<unknown> => getRecord(url) };
