import { replaceApiVersion } from '#/content/endpoints';
import { http } from '#/realm/DependencyManager';
import { sanitizeSession } from '#/session/sanitizeSession';
import type { Partition, PartitionsResponse, PartitionsUpdate } from './types';

/** The maximum number of partitions, and of options in each: no second page is requested. */
const PAGE_SIZE = '20';

const getUrl = () => `${replaceApiVersion(http().baseUrl, 'v4')}/partition`;

const isUsable = ({ mappingKey, options }: Partition): boolean =>
  mappingKey !== undefined && options?.items !== undefined;

export const PartitionsApi = {
  getPartitions: async ({ useAuth = true }: { useAuth?: boolean }): Promise<PartitionsResponse> => {
    const queryParams = { rpp: PAGE_SIZE, optionRpp: PAGE_SIZE };
    const { parsedData } = await http().get<Partial<PartitionsResponse>>(getUrl(), {
      queryParams,
      useAuth,
    });
    const { items = [], pagingResponse } = sanitizeSession(parsedData);
    return {
      items: items.filter(isUsable),
      pagingResponse: pagingResponse ?? { lastSeen: '', moreDataAvailable: false },
    };
  },

  updateUserPartitions: async (
    update: PartitionsUpdate,
  ): Promise<{ authorisationToken?: string }> => {
    const { parsedData } = await http().put<{ authorisationToken?: string }>(getUrl(), update);
    return parsedData;
  },
};
