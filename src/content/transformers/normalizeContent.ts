import { getVodReleaseStatus } from '../releases';
import type { ContentItem, ContentKey, ContentState } from '../types';
import {
  ContentDownloadPermissions,
  isContentEPG,
  isContentLive,
  isContentVod,
} from '../vocabulary';
import { normalizeEPGProgrammes } from './programmes';

export interface NormalizedList {
  ids: ContentKey[];
  entities: Record<ContentKey, ContentItem>;
}

/** The store key of a content item. */
export const contentKey = (type: string, id: ContentItem['id']): ContentKey => `${type}.${id}`;

/**
 * Mutates the item on purpose: the player session holds the same response object and reads from it
 * how far back programmes are loaded.
 */
function completeProgrammingInfo({ programmingInfo }: ContentItem): void {
  if (!programmingInfo) return;
  const { currentProgramme, nextProgramme } = programmingInfo;
  const known = [currentProgramme, nextProgramme].filter(programme => !!programme);
  programmingInfo.programmes = normalizeEPGProgrammes(known);
  programmingInfo.programmesLoadedFrom = programmingInfo.programmes[0]?.startDate;
}

const normalizeChannel = (channel: ContentItem): ContentItem => ({
  ...channel,
  id: `${channel.categoryId}.${channel.channelId}`,
  eventId: channel.liveEventId,
  programmes: normalizeEPGProgrammes(channel.programmes),
});

function normalizeVod(video: ContentItem, fetchedAt?: number): ContentItem {
  const { isPremiereVod, isLive } = getVodReleaseStatus(video);
  return {
    ...video,
    isDownloadable: video.contentDownload?.permission === ContentDownloadPermissions.ALLOWED,
    isPremiereVod,
    isPremiereVodCurrentlyLive: isLive,
    fetchedAt,
  };
}

/** Converts an API item to its stored shape. */
export function normalizeContent<Item extends ContentItem | null | undefined>(
  record: Item,
  fetchedAt?: number,
): Item;
export function normalizeContent(record: ContentItem | null | undefined, fetchedAt?: number) {
  if (!record) return record;
  if (isContentVod(record)) return normalizeVod(record, fetchedAt);
  if (isContentEPG(record)) return normalizeChannel(record);
  if (isContentLive(record)) completeProgrammingInfo(record);
  return record;
}

/** Keys each item by its own type, or by `type` if given. */
export function normalizeContentList(
  records: ContentItem[] | null | undefined,
  type?: string,
  fetchedAt?: number,
): NormalizedList {
  const ids: ContentKey[] = [];
  const entities: Record<ContentKey, ContentItem> = {};
  for (const record of records ?? []) {
    if (!record) continue;
    const normalized = normalizeContent(record, fetchedAt);
    const key = contentKey(type ?? record.type, normalized.id);
    ids.push(key);
    entities[key] = normalized;
  }
  return { ids, entities };
}

/** Like `normalizeContentList`, but fields missing from the new items keep their stored values. */
export function normalizeContentListWithMerge(
  { contents }: ContentState,
  records: ContentItem[] | null | undefined,
  type?: string,
): NormalizedList {
  const { ids, entities } = normalizeContentList(records, type);
  for (const [key, record] of Object.entries(entities)) {
    entities[key] = { ...contents[key], ...record };
  }
  return { ids, entities };
}
