import { DeviceInfo } from '#/base/DeviceInfo';
import { ViewType } from '#/content/pageVocabulary';
import type { ContentId } from '#/content/types';
import type { FetchViewRequest } from './types';

/** The request for a page by its type and id. A series page shows one season at a time. */
export const getViewRequest = (
  type: string,
  id: ContentId,
  seasonId?: ContentId,
): FetchViewRequest => ({
  id: String(id),
  type,
  timezone: DeviceInfo.timezone,
  extraParams: type === ViewType.SERIES && seasonId ? { seasonId: String(seasonId) } : {},
});
